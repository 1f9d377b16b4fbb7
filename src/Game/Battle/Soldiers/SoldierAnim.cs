namespace Shanmen.Game;

/// <summary>Plays the clips of soldiers and heroes, on the field and in the workshops.</summary>
public sealed class SoldierAnim : Component
{
    /// <summary>The clip has come to its end.</summary>
    public bool IsCompleted => true;
    public bool IsLeft => false;

    public void Standby() { }
    public void Attack() { }
    public void Move() { }
    public void Hit() { }
    public void Die() { }
    public void Jump() { }
    public void Idle1() { }
    public void Idle2() { }
    public void Pose1() { }
    public void Pose2() { }
    public void Leisure1() { }
    public void Leisure2() { }
    public void Skill(bool isLoop) { }
    public void StuntAttack(bool isLoop) { }

    /// <summary>Speed of the clips.</summary>
    public void SetTime(float time) { }
    public void SetDir(bool isLeft) { }
    public void ChangeColor(Color color) { }
    public void ChangeWeapon(string dataName) { }
    public void ChangeLuggage(string dataName) { }
    public void ChangeSkin(string dataName) { }
}

namespace Shanmen.Game.Battle;

/// <summary>
/// Plays the clips of soldiers, heroes and workshop figures by what they are for, and dresses them. It stands on the node
/// of the figure.
/// </summary>
public sealed class SoldierAnim : Component
{
    /// <summary>Which clip serves for what; a figure may have others than these.</summary>
    public string standby = "Stand", attack = "Attack", walk = "Run", hit = "Hurt", dead = "dead", jump = "Jump";
    /// <summary>Clips that follow each other, a call each.</summary>
    public string[] skill = ["Skill"], stuntAttack = ["At01", "At02", "At03"];

    /// <summary>The clip that comes next; 0 starts the row again.</summary>
    public int skillIndex, attackIndex;
    /// <summary>The last clip of the row has been started.</summary>
    public bool isSkillCompleteed, isStuntAttackCompleteed;

    readonly List<string> covers = [];
    Figure? figure;
    string skin = "", helmet = "", weapon = "", luggage = "";
    bool isMissing;

    public Figure Figure => figure ??= Get<Figure>()!;

    /// <summary>The clip has come to its end; one that the figure lacks ends at once.</summary>
    public bool IsCompleted => isMissing || Figure.Completed;

    public bool IsLeft => Figure.Mirrored;

    public void Standby() => Play(standby, loop: true);
    public void Attack() => Play(attack, loop: false);
    public void Move() => Play(walk);
    public void Hit() => Play(hit, loop: false);
    public void Die() => Play(dead);
    public void Jump() => Play(jump);
    public void Idle1() => Play("Idle01", loop: false);
    public void Idle2() => Play("Idle02", loop: false);
    public void Pose1() => Play("Pose_Idle01");
    public void Pose2() => Play("Pose_Idle02");
    public void Leisure1() => Play("Leisure01", loop: false);
    public void Leisure2() => Play("Leisure02", loop: false);
    public void Skill(bool isLoop) => PlayNext(skill, isLoop, ref skillIndex, ref isSkillCompleteed);
    public void StuntAttack(bool isLoop) => PlayNext(stuntAttack, isLoop, ref attackIndex, ref isStuntAttackCompleteed);

    void PlayNext(string[] clips, bool isLoop, ref int index, ref bool isOver)
    {
        Play(clips[index], isLoop ? null : false);
        index = (index + 1) % clips.Length;
        isOver = index == 0;
    }

    /// <summary>Unless <paramref name="loop"/> is given, the clip's own setting holds.</summary>
    void Play(string clip, bool? loop = null) => isMissing = !Figure.Play(clip, loop);

    /// <summary>Speed of the clips.</summary>
    public void SetTime(float time) => Figure.Speed = time;

    public void SetDir(bool isLeft) => Figure.Mirrored = isLeft;

    public void ChangeColor(Color color) => Figure.Tint = color;

    /// <summary>All three at once: each mixture on the way would be a figure of its own to read.</summary>
    public void ChangeOutfit(string skin, string helmet, string weapon)
    {
        if ((skin, helmet, weapon) == (this.skin, this.helmet, this.weapon)) return;
        this.skin = skin;
        this.helmet = helmet;
        this.weapon = weapon;
        Dress();
    }

    /// <summary>Becomes another figure, without the clothes of the former one.</summary>
    public void ChangeDrawing(string name)
    {
        if (Figure.Drawing == name) return;
        ChangeOutfit("", "", "");
        Figure.Drawing = name;
    }

    /// <summary>Puts a drawing over whatever is worn, or takes it off again: "unarmed" empties the hand.</summary>
    public void Cover(string dataName, bool isOn)
    {
        if (covers.Contains(dataName) == isOn) return;
        if (isOn) covers.Add(dataName);
        else covers.Remove(dataName);
        Dress();
    }

    /// <summary>A part that isn't drawn leaves the figure as it is.</summary>
    void Dress() => Figure.Parts = [skin, helmet, weapon, luggage, .. covers];

    // ---- Nothing in the game calls these.

    public void ChangeLuggage(string dataName) => Change(ref luggage, dataName);

    void Change(ref string worn, string dataName)
    {
        if (worn == dataName) return;
        worn = dataName;
        Dress();
    }
}

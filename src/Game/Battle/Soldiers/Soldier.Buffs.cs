using System.Numerics;

namespace Shanmen.Game;

public partial class Soldier
{
    /// <summary>Percent of damage with the battle's aid; 100 without.</summary>
    public int JHJJBuff_Attack = 100;
    public float JHJJBuff_Speed = 1;

    public void AddJHJJAttackBuff(int buffNum) { }
    public void AddJHJJHpBuff(int buffNum) { }
    public void StopJHJJHpBuff() { }
    public void AddJHJJSpeedBuff(int buffNum) { }

    public void AddSkillBuff(int moveBuff, int attactBuff) { }
    public void EndSkillBuff() { }
    public void AttackSpeedBuffAndSizeBuff(float speedUp) { }
    public void EndAttackSpeedBuffAndSizeBuff() { }
    public void AddGetDieGoldBuff(int goldEffectValue) { }
    public void AddCMJZBuff(float attackValue) { }
    public bool CanTouchOffCMJZBuff => false;
    public void TouchOffCMJZBuff() { }
    public void EndCMJZBuff() { }
    public void AddNXJQDebuff(Vector2 oriPos, Vector2 flyPos) { }
    public void EndNXJQDebuff() { }

    public void AddEctypeLianJi(float pro) { }
    public void AddEctypeMengShi(float pro, float cri) { }
    public void AddEctypeLingRuo(float pro, float cri) { }
    public void AddEctypeJingJI(float pro) { }
    public void AddEctypeAttackSpeed(int value) { }
    public void AddEctypeHungerReduceBuff(int value) { }
    public void AddEctypeMoveSpeedBuff(int value) { }
}

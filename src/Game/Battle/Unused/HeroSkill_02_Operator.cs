/*
 * Plays the sound and the effect at once, then lands the blow a second later and ends the skill.
 */
namespace Shanmen.Game.Battle;

/// <summary>A breath of his flute that hits once. No hero knows it.</summary>
public sealed class HeroSkill_02_Operator : HeroSkill
{
    protected override void Play()
    {
        Sound("xk2_attack2");
        var level = GameData.PlayerInfo.InPowerListInfo.TryGet(hero.heroInfo.ID)?.battleInpowerLevel ?? 1;
        var percent = Tools.ToInt(StaticData.GetHeroInpowerArith(ID, level, true)[0]);
        Show("effect_xiaoyaozi_2", AtHero(0, 0));
        After(1, () =>
        {
            // Without an enemy the comparison is false, so no hit effect shows, yet the skill
            // still ends.
            if (Runner.enemy?.Hit(StaticData.GetAllSoldierHarm() * percent / 100) == true) Show("effect_xiaoyaozi_hit", AtEnemy(0, 1.2f));
            EndSkill();
        });
    }
}

namespace Shanmen.Game.Battle;

/// <summary>He sings from a scroll; the soldiers of his row walk faster and strike harder, those who join it too.</summary>
public sealed class HeroSkill_02_EasyLineSong : HeroSkill
{
    EasyLineSongData? song;

    protected override void Play()
    {
        var seconds = Whole(3);
        hero.skillTime = seconds;
        Sound("xk2_attack1");
        Show("effect_xiaoyaozi_juanzhou", AtHero(0.8f, -0.1f));
        Show("effect_xiaoyaozi_jiasu01", AtHero(0.8f, 0.1f));
        song = new EasyLineSongData { attackEffectValue = Whole(1), moveEffectValue = Whole(2), layer = hero.tier };
        foreach (var soldier in Row) soldier.AddSkillBuff(song.attackEffectValue, song.moveEffectValue);
        Runner.RecordBuff(song);
        EndAfter(seconds);
    }

    public override void EndSkill()
    {
        base.EndSkill();
        if (song is null) return;
        foreach (var soldier in SoldierManager.Instance.GetSoldierForLayer(song.layer)) soldier.EndSkillBuff();
        if (Runner.songBuff == song) Runner.StopSkillBuff();
        song = null;
    }
}

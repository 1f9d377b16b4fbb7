using System.Text.RegularExpressions;
using Shanmen.Game.Store;

namespace Shanmen.Game.Dungeons;

/// <summary>The next hero to be won waits at the gate, and says which difficulty he wants to see cleared.</summary>
public sealed class UIEctypeHeroRewardPanel : Component
{
    [Node] HeroShow HeroPosTran;
    [Node] Label SpeakTF, ConditionTF;
    [Node] ItemList<RewardTile> OtherRewards;
    [Node] Button GetHeroBtn;

    /// <summary>None when all have joined.</summary>
    static EctypeHeroReward? Next =>
        StaticData.Rows<EctypeHeroReward>().FirstOrDefault(static row => !GameData.EctypeHeroRewardIsGet(row.ID));

    static List<Goods> GoodsOf(EctypeHeroReward row) => [.. row.Reward.Zip(row.RewardNum, Rewards.OfDungeon)];

    protected override void Wake() => GetHeroBtn.Clicked += Claim;

    public void Init()
    {
        // The lowest bit says that the player has been here.
        if (DungeonRun.Record.HeroRewardGetRecord == 0) GameData.RecordEctypeHeroGet(1);
        var isOver = Next is null;
        var row = Next ?? StaticData.Rows<EctypeHeroReward>()[^1];
        HeroPosTran.Fill(row.HeroID);
        SpeakTF.Text = isOver ? "茶喝完了，人也到齐了。\n往后这山门，你来守。" : Regex.Unescape(row.Speak);
        var level = row.Grade - 1;
        var difficulty = Marked.In("#FFF000", DungeonRun.MapOf(level).EctypeLevel);
        ConditionTF.Text = isOver ? "已领取所有难度奖励" : $"获得条件：通过{difficulty}难度";
        GetHeroBtn.Active = !isOver && DungeonRun.Record.FinishEctype[level];
        OtherRewards.Fill(GoodsOf(row), (tile, goods) =>
        {
            tile.Fill(goods);
            tile.Taken = isOver;
        });
    }

    void Claim()
    {
        var row = Next!;
        GameData.RecordEctypeHeroRewardGet(row.ID);
        Goods.Pay(GoodsOf(row), GoodsSource.Store);
        Draws.Hero(GetHeroType.yingxiong, row.HeroID);
        Init();
    }
}

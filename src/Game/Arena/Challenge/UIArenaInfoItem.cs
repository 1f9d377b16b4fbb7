/*
 * Shows one rival and starts the duel against him. Init stores the rival and his line-up, fills
 * the card and lets it slide in. A click runs Threat, which buys a challenge if none is left,
 * checks the player's own line-up and passes both stored values to the arena panel.
 */
using System.Numerics;

namespace Shanmen.Game.Arena;

/// <summary>A rival: his first hero stands on the stage, above the card that challenges him.</summary>
public sealed class UIArenaInfoItem : ArenaCard
{
    const float EnterSeconds = 0.2f, EnterHeight = 40;

    [Node] HeroShow champion;
    [Node] Node entering;
    /// <summary>
    /// The same node as threat, here as the button that can show a price.
    /// </summary>
    [Node(Id = nameof(threat))] PriceButton offer;
    ArenaInfo arenaInfo = new();
    ArenaBattleData battleData = new();

    protected override void Wake()
    {
        threat.Clicked += Threat;
        DrawnAhead.Behind<UIArenaAnimPanel>(threat);
        this.Listen(isHaveChanllgeCount, Const.Event_ChallengesNumChange);
    }

    protected override void Enabled() => isHaveChanllgeCount();

    public void Init(ArenaInfo rival, float delay)
    {
        arenaInfo = rival;
        battleData = LineUps.Read(rival.battle_data);
        UpdateHeroListAndBattle(rival, battleData);
        var heroes = battleData.heroInfoItems;
        foreach (var (place, slot) in heroItem.Index()) slot.Active = place < heroes.Count;
        champion.Active = heroes.Count > 0;
        if (heroes.Count > 0) champion.Fill(heroes[0].heroID);

        // Cards are filled again for each new set of rivals, so tweens of an earlier entrance must
        // end before the start values are set.
        entering.KillTweens();
        entering.Alpha = 0;
        entering.Position = new(0, EnterHeight);
        entering.FadeTo(1, EnterSeconds / 2).Delay(delay);
        entering.MoveTo(Vector2.Zero, EnterSeconds).SetEase(Ease.OutBack).Delay(delay);
    }

    /// <summary>Without a challenge left, the button shows the price of one.</summary>
    void isHaveChanllgeCount()
    {
        var hasOne = GameData.IsHaveChallengesNum(1);
        offer.Kind = hasOne ? "red" : "gold";
        offer.Text = hasOne ? "挑战" : "";
        if (hasOne) offer.ShowCost("", "");
        else offer.ShowIngots(Challenges.GetCostByCount(1));
    }

    void Threat()
    {
        // Buy runs only when no challenge is left. What it buys is merely added to the stock; the
        // challenge is spent later, in SentChallenge.Settle.
        if (!GameData.IsHaveChallengesNum(1) && !Challenges.Buy(1, CostDiamondMethod.ArenaChallgeCount))
        {
            UIStoreTipsPop.Say("元宝不足");
            return;
        }
        if (MyHeroIsCanFight()) StartThreat();
    }

    /// <summary>False, with a hint, where the line-up is empty or could be fuller.</summary>
    bool MyHeroIsCanFight()
    {
        // Full means the smaller of the places and the heroes owned: whoever owns 2 heroes and has
        // placed both may fight without a question.
        var placed = LineUps.GetHeroInfoItem().Count;
        if (placed == 0) ShowNoHeroHint();
        else if (placed < Math.Min(LineUps.Places, GameData.PlayerInfo.HeroListInfo.Count)) ShowNotFullHint();
        else return true;
        return false;
    }

    static void ShowNoHeroHint()
    {
        UIStoreTipsPop.Say("没有英雄，请先上阵英雄");
        ChangeArray();
    }

    /// <summary>
    /// The second answer goes straight to StartThreat, without another check.
    /// </summary>
    void ShowNotFullHint() => UIArenaHeroLackPop.Ask("上阵的侠客未满，是否继续挑战？", "上阵", "挑战", ChangeArray, StartThreat);

    void StartThreat() => UIColiseumPanel.Instance.arena.Threat(arenaInfo, battleData);
}

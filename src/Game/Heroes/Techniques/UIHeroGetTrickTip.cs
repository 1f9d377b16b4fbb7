/*
 * Offers a draw, or tells the player to raise his level first. Refresh chooses between the price
 * and the refusal. A click pays, picks an id and records it, and only then opens the result panel,
 * which reads the recorded level.
 */
namespace Shanmen.Game.Heroes;

/// <summary>Asks before a technique is drawn, and draws it.</summary>
public sealed class UIHeroGetTrickTip : UIBase
{
    const int TaughtTechnique = 1;

    [Node] Button closeBtn;
    [Node] PriceButton GetTrickBtn;
    [Node] Label tipsText;

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        GetTrickBtn.Clicked += GetTrickEvent;
    }

    public override void Refresh()
    {
        tipsText.Text = Techniques.CanDraw ? "要获取新内功吗？" : "请先提升等级再来抽取内功";
        if (Techniques.CanDraw) GetTrickBtn.ShowIngots(Techniques.Price);
        else GetTrickBtn.ShowSoldOut("");
    }

    static int ExtractTrick() => StaticData.Rows<SkillInfo>().PickAny().ID;

    void GetTrickEvent()
    {
        // In the tutorial the left side is false, so UseDiamond isn't called and nothing is paid.
        if (!Techniques.IsTaught && !GameData.UseDiamond(Techniques.Price)) return;
        var id = Techniques.IsTaught ? TaughtTechnique : ExtractTrick();
        // Asked before the recording below, after which the drawn id would count as owned.
        var isNew = !GameData.PlayerInfo.NowUnLockTrickList.ContainsKey(id);
        GameData.AddExtractableCount();
        if (isNew) GameData.AddOneTrickDic(id);
        else GameData.LevelUpOneTrickDic(id);
        UIHeroGetTrickPanel.Open(id, isNew);
        Hide();
        Techniques.TellTutorial();
    }
}

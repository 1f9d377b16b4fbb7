using System.Collections.Immutable;

namespace Shanmen.Game.Store;

/// <summary>The man behind the counter. He says something, pauses, and says something else.</summary>
public sealed class Clerk : Component
{
    const float TalkSeconds = 5, RoundSeconds = 8, PopSeconds = 0.5f, TypeSeconds = 1.5f;
    const int LongestLine = 12;

    static readonly ImmutableArray<string> conversationList =
    [
        "少侠，我这里的奇珍异宝，可是应有尽有哦！",
        "往里看、往里选，随意看看，可是不收钱哩！",
        "花开堪折直须折,莫待无花空折枝。",
        "酒香不怕巷子深，好货不怕无人识呢。",
        "少侠，腰缠万贯，可不如袋装百宝哦！",
        "没钱没关系，可别忘记领免费大礼包哦！",
        "磨刀不误砍柴工，我这可是有上好的兵器呢！",
        "要是缺铜钱了，我这也是可以兑换的哦！",
    ];

    [Node] Node bubble;
    [Node] Label conversation;
    double conversationg_second;
    /// <summary>A line is showing.</summary>
    bool isNoStr = true;

    protected override void Wake() => conversation.Text = Phrases.InLines(conversationList[0], LongestLine);

    protected override void Step()
    {
        conversationg_second += App.Clock.Delta;
        if (conversationg_second >= TalkSeconds && isNoStr) Pause();
        if (conversationg_second >= RoundSeconds) Say(conversationList.PickAny());
    }

    void Pause()
    {
        isNoStr = false;
        bubble.ScaleTo(0, PopSeconds).SetEase(Ease.InBack).OnComplete(() => bubble.Active = false);
    }

    void Say(string line)
    {
        conversationg_second = 0;
        isNoStr = bubble.Active = true;
        bubble.ScaleTo(1, PopSeconds).SetEase(Ease.OutBack);
        conversation.TypeOut(Phrases.InLines(line, LongestLine), TypeSeconds);
    }
}

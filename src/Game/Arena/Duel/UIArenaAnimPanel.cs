/*
 * Shows the page around a duel, while ArenaManager runs the duel itself. Init resets the field,
 * slams the plates and sets timers: the fighters are set up at 1.8 seconds, the plates part at 2.5
 * and the show starts 1.5 later. From then on the manager calls back for clock, bonuses, stage and
 * countdown. Both share currRaceIndex, which picks the lane the manager steps; past the last lane
 * it finds none and turns to the heroes. Hide clears what is still in flight.
 */
using System.Numerics;
using Shanmen.Game.Bars;
using Shanmen.Game.Battle;
using Shanmen.Game.Store;

namespace Shanmen.Game.Arena;

/// <summary>The page of a duel: the sides' plates slam together, then the lanes pass below the stage where the heroes wait.</summary>
public sealed class UIArenaAnimPanel : UIBase, IGalleryScreen
{
    internal const string BonusStar = "uieffect_xinggui01";

    /// <summary>
    /// SetUpAfter must stay below PlatesStaySeconds: PartPlates gives speed to the cast, which
    /// InitDualMeet has to have gathered by then.
    /// </summary>
    const float SetUpAfter = 1.8f, PlatesStaySeconds = 2.5f, BeginningSeconds = 1.5f, PlatesComeFrom = 600, PlatesLeaveTo = 800;
    const float SlamSeconds = 0.5f, PartSeconds = 0.25f;
    const float LaneHeight = 404, StageRaised = 346, BonusBesideBand = -743, BonusAtTop = -110;

    [Node] Node field, loadingLeft, loadingRight, versus, beginAnim, stage, dusk, below, uiEffectParent;
    [Node] ArenaLoadInfo loadInfoL, loadInfoR;
    [Node] ScrollView scrollRect;
    [Node] Label timeDownText, nameLText, nameRText, speedText, buffLText, buffRText;
    [Node] Button jumpBtn, speedUpBtn, giveUpBtn, nextRace;
    [Node] Image speedImage;
    [Node] WordArt heroBeginCountDown;

    /// <summary>The lane in view, from 1; past the last when all are decided.</summary>
    public int currRaceIndex { get; private set; } = 1;

    ArenaManager Duel => Get<ArenaManager>()!;

    /// <summary>Draws the opening while the player still chooses his rival.</summary>
    public static void ReadAhead() =>
        Rehearsal.Instance.Pictures("ColiseumPanel/plate-red", "ColiseumPanel/plate-blue", "ColiseumPanel/versus");

    protected override void Wake()
    {
        jumpBtn.Clicked += JumpCompete;
        giveUpBtn.Clicked += GiveUpCompete;
        nextRace.Clicked += UpdateFocus;
        // 2 becomes 4, and 8 is over the manager's limit, so it goes back to 2.
        speedUpBtn.Clicked += () => Duel.SetCompeteSpeed(Duel.CompeteSpeed * 2);
    }

    public override void Show()
    {
        UICurrencyPnael.Instance.Hide();
        base.Show();
    }

    public override void Hide()
    {
        base.Hide();
        Duel.EndCompete();
    }

    /// <summary>Plays a duel that ends with this winner. The page stays behind the result until it is hidden.</summary>
    public void Init(ArenaPlayerData playerL, ArenaPlayerData playerR, WinnerCamp winnerCamp, Action showResult)
    {
        UIGamePanel.Instance.Conceal();
        UIMainPanel.Instance.Hide();
        nameLText.Text = playerL.name;
        nameRText.Text = playerR.name;
        ResetField();
        loadInfoL.InitUI(playerL);
        loadInfoR.InitUI(playerR);
        SlamPlates();

        // Behind the plates the field is read in the background, and then set up.
        Rehearsal.Instance.Pictures("ColiseumPanel/duel-stage", "ColiseumPanel/duel-band");
        ArenaManager.ReadAhead(playerL, playerR);
        Later(SetUpAfter, () => Duel.InitDualMeet(playerL, playerR, winnerCamp, showResult));
    }

    /// <summary>Undoes what the last duel has moved.</summary>
    void ResetField()
    {
        foreach (var bonus in (Label[])[buffLText, buffRText])
        {
            bonus.Text = "+0%";
            bonus.Node.Scale = Vector2.One;
            bonus.Node.Parent!.Anchored = bonus.Node.Parent.Anchored with { Y = BonusBesideBand };
        }
        stage.Y = StageRaised;
        below.Y = 0;
        dusk.Alpha = 1;
        heroBeginCountDown.Active = false;
        currRaceIndex = 1;
        scrollRect.MoveTo(Vector2.Zero);
    }

    void SlamPlates()
    {
        AudioManager.Play("lose");
        // Concealed rather than made inactive: InitDualMeet casts only duellists active in the
        // tree, and it runs while the plates still cover the field.
        field.Concealed = true;
        beginAnim.Active = false;
        versus.Active = loadingLeft.Active = loadingRight.Active = true;
        loadingLeft.X = -PlatesComeFrom;
        loadingRight.X = PlatesComeFrom;
        loadingLeft.MoveXTo(0, SlamSeconds).SetEase(Ease.OutBounce);
        loadingRight.MoveXTo(0, SlamSeconds).SetEase(Ease.OutBounce);
        Later(PlatesStaySeconds, PartPlates);
    }

    void PartPlates()
    {
        field.Concealed = false;
        // StandBy had stopped the figures' time; passing the current speed sets the soldiers
        // moving, while heroes get 0 until the lanes are over.
        Duel.SetCompeteSpeed(Duel.CompeteSpeed);
        loadingLeft.MoveXTo(-PlatesLeaveTo, PartSeconds).SetEase(Ease.Linear)
            .OnComplete(() => loadingLeft.Active = loadingRight.Active = false);
        loadingRight.MoveXTo(PlatesLeaveTo, PartSeconds).SetEase(Ease.Linear);
        AudioManager.ChangeBGM("bossbgm");
        versus.Active = false;
        beginAnim.Active = true;
        Later(BeginningSeconds, () =>
        {
            beginAnim.Active = false;
            Duel.StartCompete();
        });
    }

    /// <summary>
    /// Takes effect only while the show runs: before StartCompete and after the first ShowResult
    /// the manager ignores it.
    /// </summary>
    void GiveUpCompete() => Duel.ShowResult();

    void JumpCompete()
    {
        if (MonthCard.IsActive) GiveUpCompete();
        else UIStoreTipsPop.Say(MonthCard.OnlyForHolders);
    }

    // ---- What the show's director asks for

    internal void ShowClock(int seconds) => timeDownText.Text = $"{seconds}";

    internal void ShowSpeed(int speed)
    {
        speedText.Text = "X" + speed;
        speedImage.Sprite = "ColiseumPanel/Speedx" + speed;
    }

    /// <summary>Goes on to the next lane, once the one in view is decided.</summary>
    internal void UpdateFocus()
    {
        // Both the button and the manager's step come here; an undecided lane, or none at all,
        // leaves the view where it is.
        if (Duel.FocusedRace is { isWinnerDecided: true }) FocusRace(currRaceIndex + 1);
    }

    void FocusRace(int raceIndex)
    {
        currRaceIndex = raceIndex;
        // Stops a scroll still running, which would otherwise pull the offset back toward its own
        // lane.
        scrollRect.Node.KillTweens();
        // Lane 3 lies at 2 × 404 = 808. The index has already changed, so the lane may start while
        // the view still scrolls.
        scrollRect.Node.Change(scrollRect.Offset.Y, (raceIndex - 1) * LaneHeight, Duel.Seconds(1), y => scrollRect.MoveTo(new(0, y)))
            .SetEase(Ease.Linear);
    }

    /// <summary>A star flies from a fallen flag to the bonus of the side that felled it.</summary>
    internal void AddBuff(WinnerCamp camp, ArenaSoldierFlag flag, int bonus)
    {
        var label = camp == WinnerCamp.Left ? buffLText : buffRText;
        // Runs from the flag's icon over its path points to the label, in world positions, which
        // are turned into the parent's own for FollowPath.
        Vector2[] way = [.. flag.GetPath().Append(label.Node.WorldPosition)];
        if (PooledEffect.Show(BonusStar, uiEffectParent, way[0]) is not { } star) return;
        star.Node.FollowPath([.. way.Select(uiEffectParent.ToLocal)], Duel.Seconds(1)).SetEase(Ease.Linear).OnComplete(() =>
        {
            label.Text = $"+{bonus}%";
            label.Node.Swell(2, 0.2f);
            star.Recycle();
        });
    }

    /// <summary>The lanes make room for the heroes.</summary>
    internal void ShowStage()
    {
        var seconds = Duel.Seconds(1);
        stage.MoveYTo(0, seconds);
        below.MoveYTo(-LaneHeight, seconds);
        dusk.FadeTo(0, seconds);
        foreach (var plate in (Node[])[buffLText.Node.Parent!, buffRText.Node.Parent!])
            plate.MoveAnchoredTo(plate.Anchored with { Y = BonusAtTop }, seconds);
    }

    /// <summary>3, 2, 1, and at 0 the word for "fight".</summary>
    internal void PlayCountDownAnim(int countDown)
    {
        var word = heroBeginCountDown.Node;
        heroBeginCountDown.Word = countDown == 0 ? "Text_Zhan" : "Text_Countdown_0" + countDown;
        word.KillTweens();
        word.Active = true;
        word.Alpha = 1;
        word.Scale = Vector2.Zero;
        // Just under the second between two ticks, so a word is gone before the next: 0.45 seconds
        // of the game at speed 2.
        var seconds = Duel.Seconds(0.9f);
        word.ScaleTo(countDown == 0 ? 5 : 2, seconds).SetEase(Ease.InQuad).OnComplete(() => word.Active = false);
        if (countDown == 0) word.FadeTo(0, seconds).SetEase(Ease.InQuad);
    }

    // ---- Gallery

    void IGalleryScreen.FillForGallery() => PlaySample(kinds: 8, seconds: 0);

    /// <summary>
    /// The opening takes 2.5 + 1.5 = 4 seconds, so half a second of lanes is left, one second of
    /// the show at speed 2.
    /// </summary>
    [GalleryState]
    void Lanes() => PlaySample(kinds: 8, seconds: 4.5);

    /// <summary>
    /// Without soldiers there are no lanes, and the heroes get ready in the show's first step.
    /// After the opening's 4 seconds, 3.2 more make 6.4 of the show at speed 2, past the countdown,
    /// which ends soon after 5.
    /// </summary>
    [GalleryState]
    void Contest() => PlaySample(kinds: 0, seconds: 7.2);

    void PlaySample(int kinds, double seconds)
    {
        Init(Sample("孙守拙", 27, [1, 4, 9], kinds), Sample("冯怕辣", 24, [5, 6, 10], kinds), WinnerCamp.Left, Hide);
        App.Step(seconds);
    }

    static ArenaPlayerData Sample(string name, int rank, int[] heroes, int kinds)
    {
        var side = new ArenaPlayerData(name, rank, null);
        foreach (var (place, id) in heroes.Index()) side.AddHero(new(id, 300 + rank, 1200, place + 1, 3, "3.215A", 41 - place));
        for (var kind = 1; kind <= kinds; kind++)
        {
            // The higher rank number makes the weaker soldiers: for kind 1, 27 gives 819,000 and
            // 24 gives 828,000, so the right side wins the lanes though the left wins the duel.
            var power = 900_000 - kind * rank * 3000;
            side.AddSoldier(new(kind, power, Tools.ToFormat(power), 0));
        }
        return side;
    }
}

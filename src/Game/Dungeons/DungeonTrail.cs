using System.Numerics;

namespace Shanmen.Game.Dungeons;

/// <summary>The map of a run: its strong points along a trail, and a hero who walks from one to the next.</summary>
public sealed class DungeonTrail : Component
{
    /// <summary>The country is one tile, repeated upward, with four clearings.</summary>
    const float TileHeight = 760, FirstClearing = 60, ClearingsApart = 190;

    /// <summary>Country below the first point and above the last.</summary>
    const float Margin = 400;
    const float WalkSeconds = 0.5f, SwordsAbove = 150, SwordsOpen = 10, SwordsCrossed = 50, SwingSeconds = 0.25f;
    const int Swings = 4;

    static readonly Vector2 Outset = new(300, 170), BesidePoint = new(150, -95);

    [Node] ScrollView mapScroll;
    [Node] ItemList<Image> tiles;
    [Node] ItemList<EctypeBuildItem> mapPointParent;
    [Node] Node heroPhoto, swardEffectGo, leftSword, rightSword;
    [Node] HeroShow walker;

    static ReadOnlySpan<float> ClearingX => [190, 490, 230, 500];

    /// <summary>Draws the run as it stands.</summary>
    public void RefreshMapUI()
    {
        Stop();
        var won = DungeonRun.PointsWon;
        DrawMap(won);
        AdjustView(won);
        walker.Fill(Leader);
        heroPhoto.Position = won > 0 ? Beside(won - 1) : Outset with { Y = 0 };
        if (won == 0) heroPhoto.MoveTo(Outset, WalkSeconds);
        Face(won);
    }

    void DrawMap(int won)
    {
        var places = DungeonRun.PlacesOf(DungeonRun.Level);
        var oriMapIndex = DungeonRun.MapOf(DungeonRun.Level).OriMap - 1;
        var height = (places.Count - 1) * ClearingsApart + 2 * Margin;
        mapScroll.Content.Size = mapScroll.Content.Size with { Y = height };

        var bottom = Margin - FirstClearing - oriMapIndex % ClearingX.Length * ClearingsApart - TileHeight;
        var tileCount = (int)MathF.Ceiling((height - bottom) / TileHeight);
        tiles.Fill(Enumerable.Range(0, tileCount), (tile, index) => tile.Node.Y = bottom + index * TileHeight);
        mapPointParent.Fill(places.Index(), (point, place) =>
        {
            point.Position = new(ClearingX[(oriMapIndex + place.Index) % ClearingX.Length], Margin + place.Index * ClearingsApart);
            point.Fill(place.Item, isWon: place.Index < won);
        });
    }

    void AdjustView(int won) => mapScroll.VerticalPosition = (float)won / mapPointParent.Count;

    static int Leader
    {
        get
        {
            var player = GameData.PlayerInfo;
            var party = DungeonRun.PointsWon > 0 ? player.ectypeBattleData.NowUpHeroIDBF : player.nowHeroID;
            return party.Concat(player.HeroListInfo.Keys).FirstOrDefault(static id => id != 0, StaticData.Rows<HeroInfo>()[0].ID);
        }
    }

    /// <summary>Where the hero stands at a point: on its side towards the trail.</summary>
    Vector2 Beside(int point)
    {
        var place = mapPointParent[point].Position;
        return place + BesidePoint with { X = place.X < mapScroll.Node.Size.X / 2 ? BesidePoint.X : -BesidePoint.X };
    }

    void Face(int point) => walker.Figure.Mirrored = mapPointParent[point].Position.X < heroPhoto.X;

    /// <summary>The hero walks to the next point, and swords clash above it.</summary>
    public void WalkOn(Action arrived)
    {
        Stop();
        var next = DungeonRun.PointsWon;
        swardEffectGo.Position = mapPointParent[next].Position + new Vector2(0, SwordsAbove);
        swardEffectGo.Active = true;
        leftSword.Rotation = -SwordsOpen;
        rightSword.Rotation = SwordsOpen;
        heroPhoto.MoveTo(Beside(next), WalkSeconds).OnComplete(() =>
        {
            Face(next);
            AudioManager.Play("cd_hit");
            leftSword.TurnTo(-SwordsCrossed, SwingSeconds).Repeat(Swings, Loop.Return);
            rightSword.TurnTo(SwordsCrossed, SwingSeconds).Repeat(Swings, Loop.Return).OnComplete(() =>
            {
                swardEffectGo.Active = false;
                arrived();
            });
        });
    }

    /// <summary>Ends a walk where it stands; nobody arrives.</summary>
    public void Stop()
    {
        foreach (var node in (Node[])[heroPhoto, leftSword, rightSword]) node.KillTweens();
        swardEffectGo.Active = false;
    }
}

/// <summary>A strong point on the map. One that is won goes dark under the school's flag.</summary>
public sealed class EctypeBuildItem : Component
{
    static readonly Color Dark = new(0x7C, 0x84, 0xB4);

    [Node] Image BuildIcon;
    [Node] Label pointName;
    [Node] Node flag;

    public void Fill(EctypeMap place, bool isWon)
    {
        BuildIcon.Sprite = "TurbulentPnael/" + place.PointIcon;
        BuildIcon.Color = isWon ? Dark : Color.White;
        pointName.Text = place.PointName;
        flag.Active = isWon;
    }
}

using System.Numerics;

namespace Shanmen.Game.Battle;

// Courage, and the signs above the head that tell what is special about a soldier.
public partial class Soldier
{
    const float BraveOrFleeingShare = 0.2f, SlowerAfterFlight = 1.5f;

    [Node] Image topIcon, valorIcon;

    /// <summary>Strikes twice as hard.</summary>
    public bool isValor;

    /// <summary>The badge that shows again after a skill's.</summary>
    SoldierIconType soldierIconType;

    /// <summary>Some are brave and some flee; the more courage a kind has, the more are brave. From 100 on nobody flees.</summary>
    void SetCourage(float courage)
    {
        isValor = isFlee = false;
        HideBadges();
        soldierIconType = SoldierIconType.Null;
        var drawn = App.Random.NextSingle();
        if (drawn < courage / 100 * BraveOrFleeingShare) Valour();
        else if (drawn < BraveOrFleeingShare) Flee();
    }

    void HideBadges() => topIcon.Active = valorIcon.Active = false;

    public void Valour()
    {
        isValor = true;
        valorIcon.Active = true;
        ChangeTopIcon(SoldierIconType.Brave);
    }

    public void Flee()
    {
        isFlee = true;
        isFleeLeft = false;
        ChangeTopIcon(SoldierIconType.Flee);
    }

    public void FleeToValour()
    {
        NoFlee();
        Valour();
    }

    /// <summary>Turns to the enemy again, out of breath.</summary>
    public void NoFlee()
    {
        isFlee = false;
        moveSpeed /= SlowerAfterFlight;
        KeepStep();
    }

    public void ChangeTopIcon(SoldierIconType type)
    {
        if (state == SoldierAnimType.Die) return;
        if (type != SoldierIconType.Skill) soldierIconType = type;
        var sprite = type switch
        {
            SoldierIconType.Flee => "Text_Tao",
            SoldierIconType.Brave => "Text_Yong",
            SoldierIconType.Skill => "Text_Ji",
            SoldierIconType.Pilfer => "Text_Qie",
            SoldierIconType.HalfRevive when isRevive => "Mp_Tangmen",
            SoldierIconType.Revive when isRevive => "Mp_Xiaoyao",
            _ => "",
        };
        if (sprite == "") return;
        topIcon.Active = true;
        topIcon.Node.Scale = Vector2.One;
        topIcon.Sprite = "GamePanel/" + sprite;
    }

    /// <summary>A skill's badge pops up for a moment; then the soldier's own shows again.</summary>
    internal void FlashBadge(SoldierIconType type)
    {
        ChangeTopIcon(type);
        PooledEffect.Show("effect_jishan", Node.Parent, Node.WorldPosition + WorldUnit.At(0, 0.5f));
        topIcon.Node.KillTweens();
        topIcon.Node.Scale = default;
        topIcon.Node.Swell(1.2f, 0.25f).SetEase(Ease.OutElastic).OnComplete(() => ChangeTopIcon(soldierIconType));
    }
}

/// <summary>Signs above a soldier's head.</summary>
public enum SoldierIconType { Null, Flee, Brave, Skill, Pilfer, HalfRevive, Revive }

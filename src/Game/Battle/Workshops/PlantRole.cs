namespace Shanmen.Game.Battle;

/// <summary>A disciple as workshops and the screens of the school show him: bare, dressed, or armed.</summary>
public sealed class PlantRole : Component, INamedTemplate
{
    const string Bare = "bare", Unarmed = "unarmed";

    [Node] public SoldierAnim anim;
    /// <summary>The glow around a good weapon.</summary>
    [Node] Effect weaponEffect;

    bool isNaked, isWeapon = true, isAddEffect, isStandby;

    public void SetTemplate(string name)
    {
        anim.ChangeDrawing(name);
        anim.walk = "Walk";
    }

    /// <summary>Plays a clip once, then he stands.</summary>
    public void Once(Action clip)
    {
        clip();
        isStandby = true;
    }

    /// <summary>Plays a clip until another one follows.</summary>
    public void Keep(Action clip)
    {
        clip();
        isStandby = false;
    }

    protected override void Step()
    {
        if (isStandby && anim.IsCompleted) Keep(anim.Standby);
    }

    public void SpeedUp(float speed) => anim.SetTime(speed);

    public void SetNaked(bool isShow)
    {
        isNaked = isShow;
        Dress();
    }

    public void SetWeapon(bool isShow)
    {
        isWeapon = isShow;
        Dress();
    }

    /// <summary>Takes off before it puts on, so that no mixture of both has to be drawn.</summary>
    void Dress()
    {
        if (!isNaked) anim.Cover(Bare, false);
        anim.Cover(Unarmed, !isNaked && !isWeapon);
        if (isNaked) anim.Cover(Bare, true);
    }

    /// <summary>Reads in the background how he will look on his way, so that no frame has to wait for it.</summary>
    public void Prepare()
    {
        var name = anim.Figure.Drawing;
        var worn = anim.Figure.Parts;
        Rehearsal.Instance.Figure(name, [.. worn, Unarmed]);
        Rehearsal.Instance.Figure(name, worn);
    }

    /// <summary>Dresses him in what the player has chosen for his kind, as it is seen on the field.</summary>
    public void WearOwn(int soldierID)
    {
        SoldierManager.Instance.WearOwn(soldierID, anim);
        if (isAddEffect) AddWeaponEffect(soldierID);
    }

    /// <summary>From now on dressing him also shows the glow of his weapon.</summary>
    public void StartIsAddEffect() => isAddEffect = true;

    public void AddWeaponEffect(int id)
    {
        var name = StaticData.GetInfo<SoldierArms>(StaticData.GetSoldierWeaponEquipInfo(id)?.id ?? 0)?.Effect;
        if (string.IsNullOrEmpty(name)) return;
        weaponEffect.Play = name;
        ShowEffect();
    }

    public void ShowEffect() => weaponEffect.Active = weaponEffect.Play.Length > 0;
    public void HideEffect() => weaponEffect.Active = false;

    // ---- Nothing in the game calls this.

    /// <summary>Dresses him in a skin, with the gear that was made with it. What was hidden stays hidden.</summary>
    public void ChangeSkin(int skinID, int soldierID)
    {
        SoldierManager.Instance.ChangeSkin(skinID, anim);
        if (isAddEffect) AddWeaponEffect(soldierID);
    }
}

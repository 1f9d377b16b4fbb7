using System.Numerics;

namespace Shanmen.Game.Battle;

public enum HeroAnimType { Standby, Attack, Move, Skill, StuntAttack }

/// <summary>A hero on the field. He can't be hurt; his bar fills, and when it is full he uses his energy skill.</summary>
public sealed partial class Hero : Component, INamedTemplate
{
    /// <summary>He comes and goes in a puff.</summary>
    internal const float PuffSeconds = 0.2f;

    [Node] public SoldierAnim anim;
    /// <summary>What is seen of him.</summary>
    [Node] Node body;
    [Node] Button BtnImage;

    public HeroInfo heroInfo = null!;
    /// <summary>His place in the line-up, 1 to 3, which is also the row of soldiers that he looks after.</summary>
    public int tier;
    public HeroAnimType state;
    public Node? targetPos;

    HeroStyle style = null!;
    float attackSpeed = 1, energySpeed = 10, energyMax = 100, energy;
    /// <summary>Hidden while the field marches on.</summary>
    bool isCutMove;
    /// <summary>He has the stars for his energy skill.</summary>
    bool isEnergySkill;
    Action? recycleAction;
    UIHeroEnergyItem? energyItem;

    static LevelManager Runner => LevelManager.Instance;

    /// <summary>Where he stands in the line-up, as a point of the page.</summary>
    public Vector2 Home => Runner.heroSite[tier - 1].WorldPosition;

    public void SetTemplate(string name)
    {
        anim.Figure.Drawing = name;
        style = HeroStyle.Of(name);
    }

    protected override void Wake()
    {
        BtnImage.Clicked += () => UIGamePanel.Instance.gameSkillPanel.UseStunt(tier - 1);
        this.Listen(UpdateData, Const.Event_HeroDataChange, Const.Event_TrainLevelUp, Const.Event_JibanJiNengXuliChange);
        this.ListenToDeveloperKeys(FillEnergy);
    }

    void FillEnergy(string key)
    {
        if (key == "K") Energy = energyMax;
    }

    /// <summary>Puts the hero into his place in the line-up.</summary>
    public void Init(HeroInfo heroInfo, Node target, int tier)
    {
        this.heroInfo = heroInfo;
        targetPos = target;
        SetTier(tier);
        Energy = 0;
        state = HeroAnimType.Standby;
        anim.Standby();
        isCutMove = isLoopSkill = isLoopStuntSkill = isReadyStuntSkill = isUseSkill = false;
        ESAttackBuff = 100;
        ESAttackSpeedBuff = 1;
        UpdateData();
        InitSkill();
        InitStuntAttack();
        Appear();
        UIGamePanel.Instance.AddHeroEnergyItem(this);
        Rehearse();
    }

    /// <summary>Reads his effects ahead.</summary>
    void Rehearse()
    {
        var effects = EffectStore.Of(App.Content).Names.Where(name => style.Art != "" && name.Contains(style.Art));
        Rehearsal.Instance.Effects([style.Attack, .. effects]);
    }

    /// <summary>Works out his values again.</summary>
    public void UpdateData()
    {
        if (GameData.PlayerInfo.HeroListInfo.TryGet(heroInfo.ID) is not { } owned) return;
        var values = StaticData.GetHeroInfoSetStar(owned.heroID, owned.Grade, owned.starLevel);
        attackSpeed = heroInfo.AttackSpeed / (values.attackSpeed / 100);
        attack = values.attack;
        critical = values.crit;
        critDamage = values.critDamage;
        energySpeed = heroInfo.Skill_e * values.skillSpeed * 0.01f;
        isEnergySkill = owned.starLevel >= heroInfo.SkillLevel;
        if (StaticData.JibanBuffAdd(JibanBuffType.jinengxuneng, out var bond))
        {
            var before = energySpeed;
            energySpeed += energySpeed * bond[0] / 100;
            App.Log.Info($"技能蓄能已获得羁绊加成：{bond[0]}   享受效果前：{before}   享受效果后：{energySpeed}");
        }
        // A bar of no length would be full in every frame.
        energyMax = Math.Max(1, heroInfo.Skill_max);
        ShowEnergy();
    }

    public void InitEnergyItem(UIHeroEnergyItem item)
    {
        energyItem = item;
        PlaceEnergy();
        ShowEnergy();
    }

    void PlaceEnergy() => energyItem?.Node.WorldPosition = Home - WorldUnit.At(0, 0.1f);

    void ShowEnergy()
    {
        if (isEnergySkill && !isCutMove) energyItem?.Show();
        else energyItem?.Hide();
    }

    public float Energy
    {
        get => energy;
        set
        {
            energy = Math.Min(value, energyMax);
            EventSystem.Broadcast(Const.Event_HeroEnergyChange);
            energyItem?.UpdateUI(energy / energyMax);
        }
    }

    public void SetTarget(Node target) => targetPos = target;

    /// <summary>Gives him a place in the line-up.</summary>
    public void SetTier(int tier)
    {
        this.tier = tier;
        Stand();
        PlaceEnergy();
    }

    /// <summary>In his place, as large as he is, in plain sight, looking at the enemy.</summary>
    public void Stand()
    {
        Node.SetParent(Runner.HeroRow(tier));
        Node.WorldPosition = Home;
        Node.Scale = Vector2.One;
        Node.Alpha = 1;
        anim.SetDir(isLeft: false);
    }

    // ---- the march to the next level

    /// <summary>The field marches on: he leaves in a puff.</summary>
    public void CutMove()
    {
        Puff("effect_chuansong_1");
        isCutMove = true;
        ShowEnergy();
        App.Timers.AddTimeTask(Cut, PuffSeconds, owner: this);
    }

    /// <summary>Hides at once, because the field is on the march already.</summary>
    public void Cut()
    {
        isCutMove = true;
        body.Active = false;
        Rest();
        ShowEnergy();
    }

    /// <summary>The march is over.</summary>
    public void CancelCutMove()
    {
        isCutMove = false;
        ShowEnergy();
        Appear();
    }

    void Appear()
    {
        Puff("effect_chuansong_2");
        body.Active = false;
        App.Timers.AddTimeTask(() =>
        {
            if (isCutMove) return;
            body.Active = true;
            Rest();
        }, PuffSeconds, owner: this);
    }

    void Puff(string effect) => PooledEffect.Show(effect, Node.Parent, Node.WorldPosition + WorldUnit.At(0, 0.2f));

    // ---- leaving

    /// <summary>Takes him off the field, with whatever he has begun.</summary>
    public void Recycle()
    {
        ObjectPool.Instance?.Unspawn(energyItem?.Node);
        energyItem = null;
        if (heroSkill is not null) Node.Remove(heroSkill);
        if (heroStuntAttack is not null) Node.Remove(heroStuntAttack);
        heroSkill = null;
        heroStuntAttack = null;
        BreakAttack();
        recycleAction?.Invoke();
        recycleAction = null;
        ObjectPool.Instance?.Unspawn(Node);
    }

    /// <summary>Falls with a dungeon run that was lost.</summary>
    public void Die()
    {
        BreakAttack();
        Node.FadeTo(0, 1);
    }

    // ---- Nothing in the game calls these.

    public void AddRecycleAction(Action action) => recycleAction += action;
    public void DesRecycleAction(Action action) => recycleAction -= action;
}

/*
 * Turns rows of the tables into pairs of a row and an "Atlas/name" string, which can then be
 * compared with the pictures that exist. All holds one selector for each row type, and Of runs it
 * over the table and keeps the row beside the string, so that a finding can point at it. The From
 * methods build the strings and leave out what names no picture. For most tables the atlas is
 * written in the selector; goods and grade rewards name it in their own columns.
 */
using static Shanmen.Game.AtlasType;

namespace Shanmen.Game.Tests;

/// <summary>The pictures that rows of the tables name, as "Atlas/name".</summary>
sealed class TableSprites(Tables tables)
{
    /// <summary>
    /// The list is built in full when this is called. Goods are paired with their atlases by place,
    /// and the pairing stops at the shorter column. The atlas of EctypeGradeReward is text and must
    /// parse as an AtlasType, as Enum.Parse throws otherwise. Skill grades and minerals have no
    /// icon column here: their names come from the key, so a SkillBaseInfo with ID 3 needs
    /// SoldierPanel_new/img_dengjie_3.
    /// </summary>
    public IEnumerable<(Row Row, string Sprite)> All() =>
    [
        .. Of<EnemyInfo>(row => From(MapPanel, row.MapIcon1, row.MapIcon2)),

        .. Of<OccupationInfo>(row => [.. From(HeroPanel, row.ICON), .. From(GamePanel, row.BannerICON)]),
        .. Of<SoldierSkillInfo>(row => From(SoldierPanel_new, row.Icon)),
        .. Of<SkillBaseInfo>(row => From(SoldierPanel_new, $"img_dengjie_{row.ID}")),
        .. Of<SoliderPropertyTips>(row => From(SoldierPanel_new, row.Icon)),
        .. Of<SoldierArms>(row => From(SoldierPanel_new, row.Icon)),
        .. Of<SoldierHelmet>(row => From(SoldierPanel_new, row.Icon)),
        .. Of<SoldierSkin>(row => From(SoldierPanel_new, row.Icon, row.BuffIcon)),
        .. Of<TrainList>(row => [.. From(TrainPanel, row.Icon), .. From(SoldierPanel_new, row.BuffIcon)]),

        .. Of<HeroInfo>(row => [.. From(HeroPanel, row.Icon), .. From(StorePanel, row.ShopIcon)]),
        .. Of<HeroEquipInfo>(row => From(HeroPanel, row.Icon)),
        .. Of<HeroBattleSkillInfo>(row => From(HeroPanel, row.Icon)),
        .. Of<HeroStandbySkillInfo>(row => From(HeroPanel, row.Icon)),
        .. Of<SkillInfo>(row => From(HeroPanel, row.Icon, row.IconName1, row.IconName2, row.IconName3, row.IconName4)),
        .. Of<Skill2Info>(row => From(HeroPanel, row.Icon, row.IconName1, row.IconName2, row.IconName3, row.IconName4)),
        .. Of<Skill3Info>(row => From(HeroPanel, row.Icon, row.IconName1, row.IconName2, row.IconName3, row.IconName4)),
        .. Of<Skill4Info>(row => From(HeroPanel, row.Icon, row.IconName1, row.IconName2, row.IconName3, row.IconName4)),

        .. Of<Task>(row => From(StorePanel, row.icon)),
        .. Of<MainTaskEarly>(row => From(StorePanel, row.icon)),
        .. Of<MainTask>(row => From(StorePanel, row.icon)),
        .. Of<Achievements>(row => From(StorePanel, row.icon)),
        .. Of<Sign>(row => From(StorePanel, row.icon)),

        .. Of<ShopList_Box>(row => From(StorePanel, row.icon)),
        .. Of<ShopList_Hero>(row => From(StorePanel, row.icon)),
        .. Of<ShopList_Ticket>(row => From(StorePanel, row.icon)),
        .. Of<ShopList_XiaKeStore>(row => From(StorePanel, row.icon)),
        .. Of<ShopBox>(row => From(StorePanel, row.icon)),
        .. Of<ShopList_Libao>(row =>
            [.. From(row.GoodsAtlas, row.GoodsIcon), .. From(HeroPanel, [.. row.GoodsBgIcon]), .. From(StorePanel, row.BaseIcon)]),
        .. Of<ShopLibaoGoods>(row => [.. From(row.GoodsAtlas, row.GoodsIcon), .. From(HeroPanel, [.. row.GoodsBgIcon])]),

        .. Of<Mineral>(row => From(StonePanel, $"ui_S{row.MineralID}")),
        .. Of<TreasureInfo>(row => From(TreasurePanel, row.Icon)),
        .. Of<EctypeBuff>(row => From(TurbulentPnael, row.BuffIcon)),
        .. Of<EctypeMap>(row => From(TurbulentPnael, row.PointIcon)),
        .. Of<EctypeGradeReward>(row => From(Enum.Parse<AtlasType>(row.Atlas), row.Icon)),
        .. Of<EctypeRewordInfo>(row => [.. From(row.GoodsAtlas, row.GoodsIcon), .. From(StorePanel, row.MapIcon)]),
        .. Drops<TurbulentInfo1>(), .. Drops<TurbulentInfo2>(), .. Drops<TurbulentInfo3>(), .. Drops<TurbulentInfo4>(),
        .. Drops<TurbulentInfo5>(), .. Drops<TurbulentInfo6>(),

        .. Of<RankStoreList>(row => From(ColiseumPanel, row.icon)),
        .. Of<RankStoreGoodsList>(row => From(StorePanel, row.icon)),
    ];

    /// <summary>
    /// The cast to Row lets pairs from different tables stand in one list. A row comes once for
    /// each of its sprites: with three icons it gives three pairs, with none it gives no pair.
    /// </summary>
    IEnumerable<(Row, string)> Of<T>(Func<T, IEnumerable<string>> sprites) where T : Row =>
        from row in tables.Rows<T>()
        from sprite in sprites(row)
        select ((Row)row, sprite);

    /// <summary>
    /// The type argument picks the table, while the columns come from the shared base
    /// TurbulentInfo. The id beside an icon decides its atlas: 100 looks in TurbulentPnael, 101 in
    /// TreasurePanel. The _F columns go by the same rule.
    /// </summary>
    IEnumerable<(Row, string)> Drops<T>() where T : TurbulentInfo => Of<T>(row =>
    [
        .. Drop(row.MS_ID1, row.MS_icon1), .. Drop(row.MS_ID2, row.MS_icon2), .. Drop(row.MS_ID3, row.MS_icon3),
        .. Drop(row.MS_ID1_F, row.MS_icon1_F), .. Drop(row.MS_ID2_F, row.MS_icon2_F), .. Drop(row.MS_ID3_F, row.MS_icon3_F),
    ]);

    /// <summary>Fragments of treasures lie with the treasures.</summary>
    static IEnumerable<string> Drop(int good, string name) => From(good > 100 ? TreasurePanel : TurbulentPnael, name);

    /// <summary>
    /// An empty name means no picture and is dropped, so From(HeroPanel, "a", "") gives only
    /// "HeroPanel/a". A number cast to AtlasType that has no member is written as its digits, which
    /// makes the prefix a number.
    /// </summary>
    static IEnumerable<string> From(AtlasType atlas, params string[] names) =>
        names.Where(name => name.Length > 0).Select(name => $"{atlas}/{name}");

    /// <summary>"x" stands for whoever the pack is about.</summary>
    static IEnumerable<string> From(IEnumerable<int> atlases, IEnumerable<string> names) =>
        atlases.Zip(names).Where(pair => pair.Second != "x").SelectMany(pair => From((AtlasType)pair.First, pair.Second));
}

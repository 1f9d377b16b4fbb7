/*
 * Gathers the rows of each generated sheet and hands them to SheetFile.Write one sheet after
 * another. The overload that takes the content folder reads the strength there and passes on the
 * tables folder within it. A local function does each write and notes the row type when something
 * changed, and these names go back to the caller. Several sheets share a workbook and differ by
 * their row type.
 */
namespace Shanmen.Game.Balance;

/// <summary>All sheets that are too long to be typed, each from the curves of its subject.</summary>
static class LongSheets
{
    /// <summary>Writes what differs from the files and tells its names.</summary>
    public static List<string> Write(string contentFolder) => Write(Path.Combine(contentFolder, "tables"), Strength.Read(contentFolder));

    /// <inheritdoc cref="Write(string)"/>
    public static List<string> Write(string tables, Strength strength)
    {
        // The rows are lazy, and seven sheets below use them. The array has them computed once and
        // gives all seven the same objects.
        var levels = Levels.Rows(strength).ToArray();
        var changed = new List<string>();
        void Sheet<T>(string workbook, IEnumerable<T> rows) where T : Row
        {
            // The type's name is noted because the workbook's would be ambiguous: 装备数值表 alone is
            // written with three row types.
            if (SheetFile.Write(tables, workbook, rows)) changed.Add(typeof(T).Name);
        }

        Sheet("关卡数值表", levels);
        Sheet("江湖等级表", PlayerLevels.Rows());
        Sheet("士兵数值表", Soldiers.Grades());
        Sheet("弟子装备数值表", Gear.Weapons());
        Sheet("弟子装备数值表", Gear.Helmets());
        Sheet("弟子装备数值表", Gear.Skins());
        Sheet("弟子装备数值表", Gear.Levels());
        Sheet("闯荡江湖商店表", Gear.SkinPrices());
        Sheet("锻造矿石表", Forge.Stones());
        Sheet("锻造矿石表", Forge.Merging());
        Sheet("锻造矿石表", Forge.Supply());
        Sheet("英雄数值表", Heroes.Manuals());
        Sheet("装备数值表", HeroGear.Pieces());
        Sheet("装备数值表", HeroGear.Levels());
        Sheet("装备数值表", HeroGear.Skills());
        Sheet("商店商品表", GiftPacks.Contents());
        Sheet("秘宝数值表", Treasures.Levels());
        Sheet("闯荡江湖地图表", Dungeons.Map());
        Sheet("闯荡江湖地图表", DungeonChests.Rows());
        // The type argument and the number belong together; change one and the other has to
        // follow.
        Sheet("闯荡江湖表", Dungeons.Points<TurbulentInfo1>(1, levels));
        Sheet("闯荡江湖表", Dungeons.Points<TurbulentInfo2>(2, levels));
        Sheet("闯荡江湖表", Dungeons.Points<TurbulentInfo3>(3, levels));
        Sheet("闯荡江湖表", Dungeons.Points<TurbulentInfo4>(4, levels));
        Sheet("闯荡江湖表", Dungeons.Points<TurbulentInfo5>(5, levels));
        Sheet("闯荡江湖表", Dungeons.Points<TurbulentInfo6>(6, levels));
        Sheet("竞技奖励表", ArenaAwards.Season<ArenaAwardInfo1>(1));
        Sheet("竞技奖励表", ArenaAwards.Season<ArenaAwardInfo2>(2));
        Sheet("竞技奖励表", ArenaAwards.Season<ArenaAwardInfo3>(3));
        Sheet("竞技奖励表", ArenaAwards.Ranks<ArenaRankAwardInfo1>(1));
        Sheet("竞技奖励表", ArenaAwards.Ranks<ArenaRankAwardInfo2>(2));
        Sheet("竞技奖励表", ArenaAwards.Ranks<ArenaRankAwardInfo3>(3));
        // Names stand in the order of the calls above; the list is empty when no write reported a
        // change.
        return changed;
    }
}

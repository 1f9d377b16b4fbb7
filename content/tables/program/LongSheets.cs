namespace Shanmen.Game.Balance;

/// <summary>All sheets that are too long to be typed, each from the curves of its subject.</summary>
static class LongSheets
{
    /// <summary>Writes what differs from the files and tells its names.</summary>
    public static List<string> Write(string tables)
    {
        var changed = new List<string>();
        void Sheet<T>(string workbook, IEnumerable<T> rows) where T : Row
        {
            if (SheetFile.Write(tables, workbook, rows)) changed.Add(typeof(T).Name);
        }

        Sheet("关卡数值表", Levels.Rows());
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
        return changed;
    }
}

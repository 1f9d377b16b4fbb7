namespace Shanmen.Game.Tests;

/// <summary>
/// Every piece of soldiers' gear is drawn so that its soldier can wear it; the first of its kind may be the one that he is drawn with.
/// </summary>
sealed class GearCanBeWorn : ContentRule
{
    public override IEnumerable<Finding> Check(Content content)
    {
        var tables = Tables.Of(content);
        var figures = Figures.Of(content);
        return
        [
            .. Faults(tables.Rows<SoldierArms>(), row => (row.SoldierID, row.DBName)),
            .. Faults(tables.Rows<SoldierHelmet>(), row => (row.SoldierID, row.DBName)),
            .. Faults(tables.Rows<SoldierSkin>(), row => (row.SoldierID, row.DBName)),
        ];

        IEnumerable<Finding> Faults<T>(IEnumerable<T> rows, Func<T, (int Kind, string Part)> piece) where T : Row =>
            from kind in rows.DistinctBy(row => piece(row).Part).GroupBy(row => piece(row).Kind)
            let soldier = tables.Find<OccupationInfo>(kind.Key)?.PrefabName ?? ""
            from gear in kind.Index()
            let fault = figures.Names.Contains(piece(gear.Item).Part) ? Wearing(soldier, piece(gear.Item).Part)
                : gear.Index > 0 ? $"There is no drawing {piece(gear.Item).Part}." : ""
            where fault.Length > 0
            select Wrong(gear.Item, fault);

        string Wearing(string soldier, string part)
        {
            try { return figures.Find(soldier, part) is null ? $"There is no figure {soldier}." : ""; }
            catch (InvalidDataException failure) { return failure.Message; }
        }
    }
}

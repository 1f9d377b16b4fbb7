namespace Shanmen.Game.Balance;

/// <summary>One good of a pack or chest. The kind decides what is given, the parameter which one.</summary>
sealed record Good(string Name, int Count, string Icon, Atlas Atlas, int Type, int Parameter = 0, string Frame = "")
{
    // These kinds are the same wherever goods lie side by side.
    public static Good Ingots(int count) => new("元宝", count, "Yuanbao02", Atlas.Store, 1, Frame: "Equip_Purple");
    public static Good Gold(int hours) => new("铜钱", hours, "Tongqian02", Atlas.Store, 2, Frame: "Equip_Green");
    public static Good HeroFragments(int hero, string name, string icon, int count) =>
        new(name, count, icon, Atlas.Heroes, 5, hero, "Equip_Orange");
    public static Good WeaponFragments(int count) => new("武器碎片", count, "Img_Weapon", Atlas.Store, 6, Frame: "Equip_Blue");
    public static Good HelmetFragments(int count) => new("防具碎片", count, "Img_Fangju", Atlas.Store, 7, Frame: "Equip_Blue");
}

/// <summary>The folders of pictures that goods come from, by the numbers in the tables.</summary>
enum Atlas
{
    Store = 2,
    Heroes = 4,
    Stones = 6,
    Gear = 11,
    Dungeon = 14,
    Treasures = 15,
}

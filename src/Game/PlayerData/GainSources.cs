namespace Shanmen.Game;

/// <summary>Where gear and fragments come from.</summary>
public enum GetEquipWall
{
    免费,
    白银,
    黄金,
    签到,
    地图,
    每日悬赏,
    成就,
    商城,
    限定青铜,
    限定白银,
    限定黄金,
}

/// <summary>Where hero experience books come from.</summary>
public enum GetExpBookType
{
    商城,
    关卡,
    礼包,
    竞技场,
}

/// <summary>Where forge stones come from.</summary>
public enum GetForgeStoneType
{
    Shop,
    LevelUp,
    Boss,
    OffLine,
    Arena,
}

/// <summary>How reports name the sources.</summary>
static class GainSources
{
    public static string Text(this GetEquipWall wall) => wall switch
    {
        GetEquipWall.免费 or GetEquipWall.白银 or GetEquipWall.黄金 => $"商城：{wall}宝箱",
        GetEquipWall.限定青铜 or GetEquipWall.限定白银 or GetEquipWall.限定黄金 => $"商城：{wall}",
        _ => $"{wall}",
    };

    public static string Text(this GetForgeStoneType source) => source switch
    {
        GetForgeStoneType.Shop => "商城：侠客商店",
        GetForgeStoneType.LevelUp => "升级奖励",
        GetForgeStoneType.Boss => "BOSS掉落",
        GetForgeStoneType.OffLine => "离线奖励",
        GetForgeStoneType.Arena => "竞技奖励",
        _ => "",
    };
}

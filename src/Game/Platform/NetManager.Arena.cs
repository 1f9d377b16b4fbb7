using System.Text.Json.Nodes;

namespace Shanmen.Game;

/// <summary>The arena's requests. What they give is JSON text of the records that <see cref="RecordJson"/> reads.</summary>
public sealed partial class NetManager
{
    const int NameTooLong = 113, NameTaken = 114;

    /// <summary>Leaves the line-up with the server and gives the player's <see cref="ArenaGroupInfo"/>.</summary>
    public void GetTeam(string fighting, string battle_data, Action<string>? success, Action? fill)
    {
        App.Current.Log.Info("获取组队信息");
        var body = new JsonObject
        {
            ["player_id"] = PlayerId,
            ["fighting"] = fighting,
            ["battle_data"] = battle_data,
            // For a server other than the one where the name was chosen.
            ["name"] = GameData.PlayerInfo.Name,
        };
        AskForData(Const.Interface_GetTeam, body, "获取组队信息失败", success, fill, done: "获取组队信息成功");
    }

    /// <summary>Gives rivals to choose from, an array of <see cref="ArenaInfo"/>. None at all is a failure.</summary>
    public void GetMatch(Action<string>? success, Action? fill)
    {
        App.Current.Log.Info("获取对手信息");
        AskForData(Const.Interface_Match, new() { ["player_id"] = PlayerId }, "获取对手失败", data =>
        {
            if (data != "[]") success?.Invoke(data);
            else
            {
                App.Current.Log.Error("获取对手失败:" + data);
                fill?.Invoke();
            }
        }, fill, done: "获取对手成功");
    }

    /// <summary>Reports a duel. Gives true when it counted and false when the server declined it; a failure leaves that open.</summary>
    public void UpdateRank(ArenaInfo player, ArenaInfo matcher, string winner_id, Action<bool>? success, Action? fill)
    {
        App.Current.Log.Info("更新排名信息");
        var duel = new JsonObject
        {
            ["player_id"] = player.matcher_id,
            ["rank"] = player.rank,
            ["fighting"] = player.fighting,
            ["battle_data"] = player.battle_data,
            ["matcher_id"] = matcher.matcher_id,
            ["matcher_rank"] = matcher.rank,
            ["matcher_fighting"] = matcher.fighting,
            ["matcher_battle_data"] = matcher.battle_data,
            ["winner_id"] = winner_id,
        };
        Ask(Const.Interface_UpdateRank, duel, "更新排名失败", answer => success?.Invoke(Code(answer) == 0), _ => fill?.Invoke(),
            isSuccess: static code => code >= 0, done: "更新排名成功");
    }

    /// <summary>
    /// Gives a page of a group's ranking, an array of <see cref="ArenaRankInfo"/>. Pages count from 1; those behind the last are empty.
    /// </summary>
    public void GetRank(int page, int team_id, Action<string>? success, Action? fill)
    {
        App.Current.Log.Info("获取排名信息");
        AskForData(Const.Interface_GetRank, new() { ["page"] = page, ["team_id"] = team_id }, "获取排名失败", success, fill, done: "获取排名成功");
    }

    /// <summary>Gives the player's latest duels, an array of <see cref="ArenaLogInfoItem"/> with the newest last.</summary>
    public void GetPvpLog(Action<string>? success, Action? fill)
    {
        App.Current.Log.Info("获取战斗日志信息");
        AskForData(Const.Interface_PvpLog, new() { ["player_id"] = PlayerId }, "获取战斗日志失败", success, fill, done: "获取战斗日志成功");
    }

    /// <summary>Asks for a name. A failure comes with its reason for the player, where there is one to tell.</summary>
    public void UpdateName(string name, Action? success, Action<string>? fill)
    {
        App.Current.Log.Info("更新名字");
        // A name that is refused is no fault of the game's, so it leaves no error in the log.
        Ask(Const.Interface_UpdateName, new() { ["player_id"] = PlayerId, ["name"] = name }, "更新名字", answer =>
        {
            if (Code(answer) <= 0) success?.Invoke();
            else fill?.Invoke(Code(answer) switch { NameTaken => "名号已存在", NameTooLong => "名号长度超出限制", _ => "" });
        }, _ => fill?.Invoke(""), isSuccess: static _ => true);
    }

    /// <summary>Claims the season that has ended. It succeeds once.</summary>
    public void Reward(Action? success, Action? fill)
    {
        App.Current.Log.Info("领取段位奖励");
        Ask(Const.Interface_Reward, new() { ["player_id"] = PlayerId }, "领取奖励", _ => success?.Invoke(), _ => fill?.Invoke());
    }
}

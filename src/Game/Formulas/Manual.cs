using System.Globalization;

namespace Shanmen.Game;

/// <summary>A training manual as far as the player has studied it.</summary>
public readonly record struct Manual(TrainList Row)
{
    const int LuckOfAStage = 100;

    public static Manual Of(int id) => new(StaticData.GetInfo<TrainList>(id)!);

    public static IEnumerable<Manual> All => StaticData.Rows<TrainList>().Select(static row => new Manual(row));

    public int ID => Row.TrainID;

    public ManualBonus Kind => (ManualBonus)Row.BuffType;

    public int Level => GameData.PlayerInfo.TrainLevelInfo[ID].nowLevel;

    /// <summary>The manual that must come first has been studied far enough.</summary>
    public bool IsOpen => Row.Premise == 0 || Level > 0 || Of(Row.Premise).Level >= Row.Premise_Lv;

    public bool IsAtCap => Row.Lv_max != 0 && Level >= Row.Lv_max;

    /// <summary>Medals for the next level.</summary>
    public int Price => ManualValues.MedalArith(Row.Name, Level);

    public bool CanRise => IsOpen && !IsAtCap && GameData.IsHaveMedal(Price);

    public string Icon => "TrainPanel/" + Row.Icon;

    public string BonusIcon => "SoldierPanel_new/" + Row.BuffIcon;

    /// <summary>What it gives now, as the record keeps it.</summary>
    public string Total
    {
        get
        {
            var all = GameData.PlayerInfo.TrainBuff;
            return Kind switch
            {
                ManualBonus.Attack => all.buff_Attack,
                ManualBonus.Health => all.buff_HPMax,
                ManualBonus.Gold => all.buff_Gold,
                ManualBonus.Luck => all.buff_HYJJ,
                ManualBonus.ProductionTime => all.buff_THGD,
                ManualBonus.Medals => all.buff_SHJD,
                ManualBonus.SkippedEnemies => all.buff_FDCX,
                ManualBonus.AttackSpeed => all.buff_XRSD,
                _ => all.buff_YXL,
            };
        }
    }

    /// <summary>What it will give at the next level.</summary>
    public string NextTotal => HasDecimals
        ? StaticData.NumberText(ManualValues.BuffNumArithFloat(Row.Name, Level + 1))
        : ManualValues.BuffNumArith(Row.Name, Level + 1, ManualValues.Phase(Level + 1)).ToString(CultureInfo.InvariantCulture);

    bool HasDecimals => Kind is ManualBonus.ProductionTime or ManualBonus.Medals;

    /// <summary>A total with its unit. Luck is told by the best stage of stone that it can bring.</summary>
    public string InWords(string total) => Kind switch
    {
        ManualBonus.Luck => $"{(StoneOdds(total) is { Chance: > 0 } odds ? odds.Stage : 1)}阶",
        ManualBonus.ProductionTime => StaticData.NumberText(MathF.Round(Tools.ToFloat(total), 2)) + "s",
        ManualBonus.SkippedEnemies => total + "个",
        _ => Tools.ToFormat(total) + "%",
    };

    /// <summary>With so much luck the forge makes stones of two stages: the higher one, and its chance in percent.</summary>
    public static (int Stage, int Chance) StoneOdds(string luck)
    {
        var points = Tools.ToInt(luck);
        var passed = Math.Max(0, points - 1) / LuckOfAStage;
        return (passed + 2, points - passed * LuckOfAStage);
    }

    /// <summary>Gives it the next level, without asking for the price.</summary>
    public void Raise()
    {
        if (HasDecimals) GameData.RecordTrain(ID, 0, ManualValues.BuffNumArithFloat(Row.Name, Level + 1));
        else GameData.RecordTrain(ID, ManualValues.BuffNumArith(Row.Name, Level + 1, ManualValues.Phase(Level + 1)));
    }
}

/// <summary>What a manual raises: its <see cref="TrainList.BuffType"/>.</summary>
public enum ManualBonus { Attack, Health, Gold, Luck, ProductionTime, Medals, SkippedEnemies, AttackSpeed, SkillSpeed }

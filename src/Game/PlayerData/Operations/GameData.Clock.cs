using System.Collections;
using System.Text.Json.Serialization.Metadata;

namespace Shanmen.Game;

// A clock that was wrong for a while leaves moments in the record that are still to come. What waits for them would wait for weeks,
// and what ends with them would last as long.
public sealed partial class GameData
{
    /// <summary>A clock that has held for so long is taken for right.</summary>
    const int ClockIsRightAfter = TimeUtil.Day;

    /// <summary>The same when the game starts anew: somebody who plays once a day may return after less than a day.</summary>
    const int ClockIsRightAtStartAfter = TimeUtil.Day / 2;

    /// <summary>An end may lie so much too far ahead: a clock that is only slow for some hours costs nothing then.</summary>
    const int SlackOfEnds = TimeUtil.Day;

    /// <summary>What the clock showed when it was last looked at; 0: not yet with this record.</summary>
    long clockSeen;

    /// <summary>
    /// Looks whether the clock has jumped since the last time, or since the record was written. What then lies ahead counts as now, but
    /// for ends that lie only some hours too far ahead.
    /// </summary>
    public static void LookAtClock()
    {
        if (!IsTimeKnown) return;
        var rightAfter = Instance.clockSeen == 0 ? ClockIsRightAtStartAfter : ClockIsRightAfter;
        var hasJumped = Math.Abs(Now - Instance.clockSeen) > TimeUtil.Minute;
        Instance.clockSeen = Now;
        if (!hasJumped) return;
        if (PlayerInfo.ClockSetBack is { } wrong)
        {
            if (Now >= wrong.Before) TakeBackMoments(wrong);
            if (Now >= wrong.Before || Now > wrong.At + rightAfter) PlayerInfo.ClockSetBack = null;
        }
        BringMomentsToNow();
    }

    static void BringMomentsToNow()
    {
        var old = new ClockSetBack { At = Now };
        ChangeMoments(PlayerInfo, "", (path, moment, longest, isEnd) =>
        {
            if (moment <= Now) return moment;
            old.Moments[path] = moment;
            if (longest == 0) old.Before = Math.Max(old.Before, moment);
            return moment <= Now + longest + (isEnd ? SlackOfEnds : 0) ? moment : Now + longest;
        });
        // Keep the first note if the clock goes wrong a second time.
        if (old.Before > Now + ClockIsRightAfter) PlayerInfo.ClockSetBack ??= old;
        Save();
    }

    /// <summary>The clock is back where it had been: it was wrong in between, and nothing that it did then may cost anything.</summary>
    static void TakeBackMoments(ClockSetBack wrong)
    {
        ChangeMoments(PlayerInfo, "", (path, moment, longest, _) =>
        {
            if (wrong.Moments.TryGetValue(path, out var old) && (moment == old || moment <= Math.Min(old, wrong.At + longest))) return old;
            // Moments written under the wrong clock move by its error.
            return moment >= wrong.At && moment <= wrong.At + ClockIsRightAfter + longest ? moment + Now - wrong.At : moment;
        });
        Save();
    }

    /// <summary>Puts something else in the place of moments, each of which is told by its path in the record.</summary>
    /// <param name="change">Is given the path, the moment, how far ahead it can lie, and whether something ends with or after it.</param>
    static void ChangeMoments(object record, string path, Func<string, long, long, bool, long> change)
    {
        foreach (var field in RecordJson.Options.GetTypeInfo(record.GetType()).Properties)
        {
            // Properties without a getter aren't saved.
            if (field.Get is not { } read) continue;
            var here = $"{path}.{field.Name}";
            var declared = field.AttributeProvider!.GetCustomAttributes(false);
            var end = declared.OfType<MayLieAheadAttribute>().FirstOrDefault();
            var (longest, isEnd) = (end?.Seconds ?? 0, end is not null);
            switch (read(record))
            {
                case long when longest == MayLieAheadAttribute.Anywhere || declared.OfType<SavedNumberAttribute>().Any(): break;
                case long moment:
                    var changed = change(here, moment, longest, isEnd);
                    if (changed != moment) field.Set!(record, changed);
                    break;
                case OrderedDictionary<int, long> moments:
                    foreach (var key in moments.Keys.ToArray()) moments[key] = change($"{here}[{key}]", moments[key], longest, isEnd);
                    break;
                case IDictionary records:
                    foreach (DictionaryEntry entry in records)
                        if (IsRecord(entry.Value)) ChangeMoments(entry.Value!, $"{here}[{entry.Key}]", change);
                    break;
                case var nested when IsRecord(nested):
                    ChangeMoments(nested!, here, change);
                    break;
            }
        }

        static bool IsRecord(object? value) =>
            value is not null and not ValueType && RecordJson.Options.GetTypeInfo(value.GetType()).Kind == JsonTypeInfoKind.Object;
    }
}

namespace Shanmen.Engine;

/// <summary>What a bone does at a moment: turned (degrees clockwise), moved (drawing units, y down), scaled.</summary>
public record struct BonePose(float Turn, float X, float Y, float ScaleX, float ScaleY)
{
    public static readonly BonePose Rest = new(0, 0, 0, 1, 1);
}

/// <summary>One motion of a skeleton.</summary>
public sealed class Clip(string name, float length, bool loops)
{
    readonly List<(string Bone, string Channel, (float Time, float Value)[] Keys)> channels = [];
    int[]? firstAlike;

    public string Name { get; } = name;

    /// <summary>Seconds.</summary>
    public float Length { get; } = length;
    public bool Loops { get; } = loops;

    internal void Add(string bone, string channel, (float, float)[] keys) => channels.Add((bone, channel, keys));

    public IEnumerable<string> Bones => channels.Select(channel => channel.Bone);

    /// <summary>Fills the poses of the bones that the clip moves.</summary>
    public void At(float time, Dictionary<string, BonePose> poses)
    {
        poses.Clear();
        foreach (var (bone, channel, keys) in channels)
        {
            var pose = poses.TryGetValue(bone, out var known) ? known : BonePose.Rest;
            var value = Value(keys, time);
            poses[bone] = channel switch
            {
                "rot" => pose with { Turn = value },
                "x" => pose with { X = value },
                "y" => pose with { Y = value },
                "sx" => pose with { ScaleX = value },
                _ => pose with { ScaleY = value },
            };
        }
    }

    /// <summary>The first frame that shows the same as this one: who breathes out looks as when he breathed in.</summary>
    public int FirstAlike(int frame)
    {
        firstAlike ??= [.. Enumerable.Range(0, (int)(Length * Figures.PosesPerSecond) + 1)
            .Select(later => Enumerable.Range(0, later + 1).First(earlier => IsAlike(earlier, later)))];
        return firstAlike[frame];
    }

    bool IsAlike(int frame, int other)
    {
        const float Unseen = 0.001f;
        return channels.TrueForAll(channel => Math.Abs(Value(channel.Keys, (float)frame / Figures.PosesPerSecond)
            - Value(channel.Keys, (float)other / Figures.PosesPerSecond)) < Unseen);
    }

    static float Value((float Time, float Value)[] keys, float time)
    {
        if (time <= keys[0].Time) return keys[0].Value;
        for (var i = 1; i < keys.Length; i++)
        {
            if (time > keys[i].Time) continue;
            var (from, to) = (keys[i - 1], keys[i]);
            var share = (time - from.Time) / (to.Time - from.Time);
            // Every key is a short rest: the bone eases out of one and into the next.
            return from.Value + (to.Value - from.Value) * share * share * (3 - 2 * share);
        }
        return keys[^1].Value;
    }
}

/// <summary>
/// The motions of one kind of skeleton, from a text file: a line "Name seconds loop|once", then lines
/// "bone.channel time:value …" with the channels rot, x, y, sx and sy.
/// </summary>
public sealed class ClipSet
{
    readonly Dictionary<string, Clip> clips = [];

    public IReadOnlyCollection<Clip> All => clips.Values;

    public Clip? Find(string name) => clips.GetValueOrDefault(name);

    public static ClipSet Read(string file)
    {
        var set = new ClipSet();
        Clip? clip = null;
        TextFile.Read(file, words =>
        {
            if (words[0].Split('.') is not [var bone, var channel])
            {
                if (words is not [var name, var length, "loop" or "once"])
                    throw new FormatException("a clip is \"Name seconds loop|once\"");
                clip = new Clip(name, TextFile.Number(length), words[2] == "loop");
                if (clip.Length <= 0) throw new FormatException("a clip needs a length above 0");
                if (!set.clips.TryAdd(name, clip)) throw new FormatException($"{name} stands here twice");
                return;
            }
            if (clip is null) throw new FormatException("no clip begins before this line");
            if (channel is not ("rot" or "x" or "y" or "sx" or "sy") || words.Length < 2)
                throw new FormatException("a channel is \"bone.rot|x|y|sx|sy time:value …\"");
            var keys = words.Skip(1).Select(word => word.Split(':') is [var at, var value] ? (TextFile.Number(at), TextFile.Number(value))
                : throw new FormatException($"\"{word}\" is no time:value")).ToArray();
            for (var i = 1; i < keys.Length; i++)
                if (keys[i].Item1 <= keys[i - 1].Item1) throw new FormatException("the times have to rise");
            clip.Add(bone, channel, keys);
        });
        return set;
    }
}

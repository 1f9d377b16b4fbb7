using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text.Json;

namespace Shanmen.Game.Tests;

public sealed class RecordTests : IDisposable
{
    readonly CultureInfo usual = CultureInfo.CurrentCulture;

    public void Dispose() => CultureInfo.CurrentCulture = usual;

    [Theory]
    [InlineData(".")]
    [InlineData(",")]
    public void EveryFieldSurvivesASave(string decimalSign)
    {
        var culture = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        culture.NumberFormat.NumberDecimalSeparator = decimalSign;
        CultureInfo.CurrentCulture = culture;
        var count = 0;
        var player = (PlayerInfo)Filled(typeof(PlayerInfo), ref count);

        var json = JsonSerializer.SerializeToUtf8Bytes(player, RecordJson.Options);
        var loaded = JsonSerializer.Deserialize<PlayerInfo>(json, RecordJson.Options);

        Assert.Equal(Values(player, ""), Values(loaded, ""));
    }

    [Fact]
    public void AnOlderSaveKeepsTheDefaultsOfWhatItLacks()
    {
        var loaded = JsonSerializer.Deserialize<PlayerInfo>("""{"MaxLevel":7,"NoLongerThere":[{}],"EctypeData":{"EctypeRice":3}}""",
            RecordJson.Options)!;

        Assert.Equal((7, "1000", 9), (loaded.MaxLevel, loaded.Gold, loaded.TrainLevelInfo.Count));
        Assert.Equal((3, -1, 6),
            (loaded.EctypeData.EctypeRice, loaded.EctypeData.EctypeDoingLevel, loaded.EctypeData.EctypeMaxPoint.Count));
    }

    /// <summary>A value of the type in which nothing is empty and nothing has its default.</summary>
    static object Filled(Type type, ref int count)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        count++;
        if (type == typeof(bool)) return true;
        if (type == typeof(string)) return $"文字 \"{count}\"\n";
        if (type == typeof(float)) return count + 0.1f;
        if (type.IsEnum)
        {
            var values = Enum.GetValues(type);
            return values.GetValue(Math.Min(count % 2 + 1, values.Length - 1))!;
        }
        if (type.IsPrimitive) return Convert.ChangeType(type == typeof(byte) ? 200 : -count, type);
        if (type.IsArray)
        {
            var array = Array.CreateInstance(type.GetElementType()!, 3);
            for (var i = 0; i < array.Length; i++) array.SetValue(Filled(type.GetElementType()!, ref count), i);
            return array;
        }
        if (type.IsGenericType)
        {
            var items = type.GetGenericArguments();
            var made = Activator.CreateInstance(type)!;
            // Keys fall, so that a map that sorts them is found out.
            for (var i = 2; i > 0; i--)
                if (made is IDictionary map) map.Add(Key(items[0], i), Filled(items[1], ref count));
                else ((IList)made).Add(Filled(items[0], ref count));
            return made;
        }
        var constructor = type.GetConstructor([]) is null && type.IsClass ? type.GetConstructors()[0] : null;
        var record = constructor?.Invoke(new object?[constructor.GetParameters().Length]) ?? Activator.CreateInstance(type)!;
        foreach (var field in FieldsOf(type)) field.SetValue(record, Filled(field.FieldType, ref count));
        return record;

        static object Key(Type type, int number) => type.IsEnum ? Enum.ToObject(type, number) : Convert.ChangeType(number, type);
    }

    static FieldInfo[] FieldsOf(Type type) => type.GetFields(BindingFlags.Public | BindingFlags.Instance);

    /// <summary>Every single value with the way to it, in order.</summary>
    static IEnumerable<string> Values(object? value, string path) => value switch
    {
        null or string or ValueType and (IConvertible or Enum) => [FormattableString.Invariant($"{path} = {value}")],
        IDictionary map => map.Keys.Cast<object>().SelectMany(key => Values(map[key], $"{path}[{key}]")),
        IEnumerable list => list.Cast<object>().SelectMany((item, i) => Values(item, $"{path}[{i}]")),
        _ => FieldsOf(value.GetType()).SelectMany(field => Values(field.GetValue(value), $"{path}.{field.Name}")),
    };
}

using System.Reflection;
using System.Runtime.CompilerServices;

namespace Shanmen.Game.Tests;

public class StaticFieldTests
{
    /// <summary>Two games in one process may share only what never changes.</summary>
    [Fact]
    public void NothingThatChangesIsStatic()
    {
        var found = from assembly in new[] { typeof(App).Assembly, typeof(GameStart).Assembly }
                    from type in assembly.GetTypes()
                    where type.GetCustomAttribute<CompilerGeneratedAttribute>() is null && type.Namespace?.StartsWith("Shanmen") == true
                    from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic
                        | BindingFlags.DeclaredOnly)
                    where !field.IsLiteral && field.GetCustomAttribute<CompilerGeneratedAttribute>() is null
                    where !(field.IsInitOnly && IsFixed(field.FieldType)) && field.FieldType != typeof(AsyncLocal<App>)
                    select $"{type.FullName}.{field.Name}";
        Assert.Empty(found);
    }

    static bool IsFixed(Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type.IsArray) return IsFixed(type.GetElementType()!);
        if (type.IsValueType || type == typeof(string) || type.IsSubclassOf(typeof(Delegate)) || type == typeof(Type)) return true;
        if (type.FullName!.StartsWith("System.Collections.Frozen.") || type.FullName.StartsWith("System.Collections.Immutable."))
            return true;
        if (type.IsGenericType && type.GetGenericTypeDefinition().Name.StartsWith("IReadOnly")) return true;
        // Records and options of the libraries that have no settable state worth sharing.
        return type == typeof(System.Text.Json.JsonSerializerOptions) || type == typeof(System.Text.RegularExpressions.Regex)
            || type.GetFields(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public).All(field => field.IsInitOnly);
    }
}

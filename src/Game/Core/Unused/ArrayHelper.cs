/*
 * Swaps a new array into the caller's variable through ref; other references to the old array
 * don't see the change.
 */
namespace Shanmen.Game;

/// <summary>Arrays that grow and shrink by making a new one.</summary>
public static class ArrayHelper
{
    public static T AddArrayElement<T>(ref T[]? array) where T : new() => AddArrayElement(ref array, new T());

    public static T AddArrayElement<T>(ref T[]? array, T elToAdd)
    {
        array = [.. array ?? [], elToAdd];
        return elToAdd;
    }

    public static void DeleteArrayElement<T>(ref T[] array, int index)
    {
        // Index 1 of [a, b, c] leaves [a, c]; a bad index only logs.
        if (index < 0 || index >= array.Length) App.Current.Log.Error("invalid index in DeleteArrayElement: " + index);
        else array = [.. array[..index], .. array[(index + 1)..]];
    }
}

namespace Shanmen.Game.Tutorial;

/// <summary>In this step the elder says something: the next of the tutorial's tips.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TipAttribute : Attribute
{
    /// <summary>How many of a tutorial's steps have a tip: all of them, or the first so many.</summary>
    public static int Count(Type steps, int first = int.MaxValue) =>
        steps.GetEnumNames().Take(first).Count(name => steps.GetField(name)!.IsDefined(typeof(TipAttribute), inherit: false));
}

/// <summary>
/// A tutorial with named steps. Saves know them by their numbers: a new one comes last, and one that has nothing to do any more stays,
/// empty.
/// </summary>
public abstract class GuideBace<TStep> : GuideBace where TStep : struct, Enum
{
    /// <summary>Tells what each of the steps does.</summary>
    protected void SetSteps(params (TStep Step, Action Run)[] entries) =>
        actionList.AddRange(Enum.GetValues<TStep>().Select(step => entries.Single(entry => entry.Step.Equals(step)).Run));

    public sealed override void Init(int savedStep)
    {
        var saved = (TStep)(object)savedStep;
        actionIndex = Enum.IsDefined(saved) && Rollback(saved) is { } step ? NumberOf(step) : int.MaxValue;
        Init();
    }

    /// <summary>
    /// The step that a tutorial goes on with when it was cut off in this one: the same, whose screens this opens again, or one that can
    /// be repeated. None if there is nothing left to learn.
    /// </summary>
    protected virtual TStep? Rollback(TStep saved) => saved;

    static int NumberOf(TStep step) => (int)(object)step;

    protected sealed override string StepName => $"{(TStep)(object)GuideManager.Step}";

    protected sealed override int TipsBefore(int step) => TipAttribute.Count(typeof(TStep), first: step);

    /// <summary>Goes on with another step than the next.</summary>
    protected void JumpTo(TStep step)
    {
        actionIndex = NumberOf(step);
        GoOn();
    }

    /// <inheritdoc cref="GuideBace.GoOnInBattle"/>
    protected void GoOnInBattle(TStep step, ModuleType orIn) => GoOnInBattle(NumberOf(step), orIn);
}

namespace Shanmen.Engine;

/// <summary>
/// A reference to keep across frames. It turns empty when the object is destroyed or goes back to its pool,
/// and never points at the pool's next customer.
/// </summary>
public readonly struct Handle<T> where T : Component
{
    readonly T? target;
    readonly int loan;

    public Handle(T? target)
    {
        this.target = target;
        loan = target?.Node.Loan ?? 0;
    }

    public T? Value => target is not null && target.Node.Alive && target.Node.Loan == loan ? target : null;

    public bool TryGet([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out T? value) => (value = Value) is not null;

    public static implicit operator Handle<T>(T? target) => new(target);
}

using System.Numerics;

namespace Shanmen.Engine;

/// <summary>Meets the visible nodes in the order in which they are drawn, lifted ones above the pop-ups.</summary>
abstract class TreeWalk
{
    readonly List<(Node Node, Matrix3x2 Above, float Alpha)> lifted = [];

    /// <param name="above">From the parent's space to where the walk counts.</param>
    public void Visit(Node node, Matrix3x2 above, float alpha = 1)
    {
        if (!node.Active || node.Concealed) return;
        var matrix = Place(node, above);
        alpha *= node.Alpha;
        if (!Enter(node, matrix, alpha)) return;
        var children = node.ChildList;
        for (var i = 0; i < children.Count; i++)
        {
            var child = children[i];
            if (child.Lifted) lifted.Add((child, matrix, alpha));
            else Visit(child, matrix, alpha);
            if (child == node.Tree.LiftAbove) VisitLifted();
        }
        Leave(node);
    }

    void VisitLifted()
    {
        for (var i = 0; i < lifted.Count; i++) Visit(lifted[i].Node, lifted[i].Above, lifted[i].Alpha);
        lifted.Clear();
    }

    /// <summary>From the node's space to where the walk counts.</summary>
    protected virtual Matrix3x2 Place(Node node, Matrix3x2 above) => node.Local * above;

    /// <summary>False leaves out everything below the node.</summary>
    protected abstract bool Enter(Node node, Matrix3x2 matrix, float alpha);

    protected abstract void Leave(Node node);
}

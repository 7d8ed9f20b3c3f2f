/*
 * Turns the links between objects into sequences that are worked out only while the caller
 * enumerates them, so they follow the tree as it is at that moment.
 */
namespace Engine;

/// <summary>Walks through the tree of scene objects, in sibling order, inactive objects included.</summary>
public static class Traversal
{
    extension(SceneObject origin)
    {
        public IEnumerable<SceneObject> Children() => origin.Transform.Children.Select(child => child.SceneObject);

        public IEnumerable<SceneObject> ChildrenAndSelf() => origin.Children().Prepend(origin);

        /// <summary>Parent first.</summary>
        public IEnumerable<SceneObject> Ancestors()
        {
            for (var level = origin.Parent; level is not null; level = level.Parent)
            {
                yield return level;
            }
        }

        /// <summary>Depth first, each object before its children.</summary>
        public IEnumerable<SceneObject> Descendants()
        {
            var open = new Stack<SceneObject>();
            open.Push(origin);
            while (open.TryPop(out var next))
            {
                // The origin is on the stack only to start the walk.
                if (next != origin)
                {
                    yield return next;
                }

                // Pushed from last to first, so the first child is popped next and all below it
                // comes before its sibling. This runs after the caller has handled the object, so
                // changes made to its children then are included.
                for (var i = next.Transform.Children.Count - 1; i >= 0; i--)
                {
                    open.Push(next.Transform.Children[i].SceneObject);
                }
            }
        }

        public IEnumerable<SceneObject> DescendantsAndSelf() => origin.Descendants().Prepend(origin);
    }
}

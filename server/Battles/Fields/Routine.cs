using System.Collections;

namespace Solvane.Server.Battles;

/// <summary>A script that goes on a step at a time. It yields null to wait a step, another script to run that first, or a task to wait for it.</summary>
internal sealed class Routine(IEnumerable script)
{
    private readonly Stack<IEnumerator> running = new([script.GetEnumerator()]);
    private Task? awaited;

    public bool IsDone => running.Count == 0;

    /// <summary>Fails with what the script or its task has failed with.</summary>
    public void Advance()
    {
        while (awaited is null or { IsCompleted: true } && running.TryPeek(out var top))
        {
            awaited?.GetAwaiter().GetResult();
            awaited = null;
            if (!top.MoveNext())
            {
                running.Pop();
                continue;
            }

            switch (top.Current)
            {
                case null:
                    return;
                case Task task:
                    awaited = task;
                    break;
                case IEnumerable inner:
                    running.Push(inner.GetEnumerator());
                    break;
            }
        }
    }
}

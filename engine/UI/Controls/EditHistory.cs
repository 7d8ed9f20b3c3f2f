namespace Engine;

/// <summary>What a text was before each change, so that changes can be taken back. Characters typed one after the other are one change.</summary>
internal sealed class EditHistory
{
    private const int Longest = 100;

    private readonly List<State> past = [];
    private readonly Stack<State> future = new();

    /// <summary>Where the caret stood after the last typed character.</summary>
    private int? typedTo;

    public void Clear()
    {
        past.Clear();
        future.Clear();
        typedTo = null;
    }

    /// <summary>Remembers what a change is about to replace.</summary>
    public void Keep(State state, bool isTyping)
    {
        if (!isTyping || state.Anchor != state.Caret || typedTo != state.Caret)
        {
            past.Add(state);
            past.RemoveRange(0, Math.Max(0, past.Count - Longest));
        }

        typedTo = isTyping ? Math.Min(state.Anchor, state.Caret) + 1 : null;
        future.Clear();
    }

    /// <summary>One change back or forth from the present state; that itself if there is none.</summary>
    public State Travel(State present, bool forward)
    {
        typedTo = null;
        if (forward && future.TryPop(out var next))
        {
            past.Add(present);
            return next;
        }

        if (!forward && past.Count > 0)
        {
            var last = past[^1];
            past.RemoveAt(past.Count - 1);
            future.Push(present);
            return last;
        }

        return present;
    }

    public readonly record struct State(string Text, int Anchor, int Caret);
}

namespace Engine;

/// <summary>Something that a clip tells at a moment: a method to call on the animator's object, or an event of a figure.</summary>
public sealed record ClipEvent(string Name, float Time, int Int = 0, float Float = 0, string Text = "")
{
    /// <summary>What a called method is handed: the int, float or text that the clip gives, or nothing.</summary>
    internal object? Argument { get; init; }

    internal bool IsCall { get; init; }

    /// <summary>Whether it may go unheard.</summary>
    internal bool IsOptional { get; init; }
}

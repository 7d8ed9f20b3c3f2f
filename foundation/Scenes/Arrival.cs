namespace Talmet.Quorin.Scene;

/// <summary>How the player comes to a scene.</summary>
public enum Arrival
{
    /// <summary>To something that the scene doesn't show yet: the first time, with other arguments, or as another player.</summary>
    Anew,

    /// <summary>Back to what it showed when they left.</summary>
    Back,
}

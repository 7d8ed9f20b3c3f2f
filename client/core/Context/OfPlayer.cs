namespace Solvane.Quorin.Core;

/// <summary>What the game remembers of the player who is here. When another one arrives on this computer, all of it begins anew.</summary>
public sealed class OfPlayer<T>(Func<T> begin)
{
    private object? owner;
    private T latest = default!;

    /// <summary>Read and written like a variable.</summary>
    public ref T Value
    {
        get
        {
            if (owner != ApplicationContext.Current.Player)
            {
                (owner, latest) = (ApplicationContext.Current.Player, begin());
            }

            return ref latest;
        }
    }
}

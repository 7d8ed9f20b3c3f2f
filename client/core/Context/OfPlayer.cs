namespace Solvane.Quorin.Core;

/// <summary>What the game remembers of the player who is here. When another one arrives on this computer, all of it begins anew.</summary>
public sealed class OfPlayer<T>(Func<T> begin)
{
    private object? owner;
    private T latest = default!;

    public T Value
    {
        get
        {
            if (owner != ApplicationContext.Current.Player)
            {
                Value = begin();
            }

            return latest;
        }
        set => (owner, latest) = (ApplicationContext.Current.Player, value);
    }
}

namespace Solvane.Server;

/// <summary>
/// Gives a player what everybody has from the start, once: on registering, or at the next login of one who registered before.
/// Residents go through it too.
/// </summary>
internal interface IEquipsPlayers : IHook
{
    void Equip(Player player);
}

/// <summary>Brings an equipped player as far as some playing would, by the area's own operations. The rank is reached already.</summary>
internal interface IGrowsPlayers : IHook
{
    void Grow(Player player, Growth growth);
}

/// <summary>Players for tests and for whoever works on the game.</summary>
public enum PreparedPlayer
{
    /// <summary>As registered.</summary>
    New,

    /// <summary>Has what the tutorial brings, and no more.</summary>
    PastTutorial,

    /// <summary>Has full boxes, and something left to do in every room.</summary>
    Veteran,
}

/// <summary>How far a prepared player or a resident has come. Each of them is past the tutorial.</summary>
/// <param name="Progress">From 0, just past the tutorial, to 1 at the top rank.</param>
/// <param name="IsVeteran">Whether boxes are to be filled. Residents have only what others can see of them.</param>
/// <param name="Random">The same for this player and set-up on every machine.</param>
internal sealed record Growth(double Progress, bool IsVeteran, Random Random)
{
    /// <summary>So far from one number to the other as the player has come.</summary>
    public int Between(int least, int most) => least + (int)Math.Round((most - least) * Progress);
}

/// <summary>A person has entered the game.</summary>
internal sealed record LoggedIn(Player Player);

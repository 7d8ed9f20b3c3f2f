namespace Solvane.Server;

/// <summary>A place at which areas join in. Every class that implements one is found at the start and made once.</summary>
internal interface IHook
{
    /// <summary>Hooks of a kind run from the lowest up, and by name where they are equal.</summary>
    int Order => HookOrder.Others;
}

/// <summary>What stands on what: decks are made of characters, jobs and accessories.</summary>
internal static class HookOrder
{
    public const int Possessions = 10;
    public const int Characters = 20;
    public const int Jobs = 30;
    public const int Accessories = 40;
    public const int Decks = 50;
    public const int Others = 100;
}

namespace Talmet.Quorin.Scene;

/// <summary>How a navigation goes on. Every step in the life of a scene hears of it.</summary>
[Flags]
public enum NavigationOptions
{
    None = 0,

    /// <summary>The way back is forgotten.</summary>
    Force = 1,

    /// <summary>The player returns, or it shall look so.</summary>
    NavigateBack = 2,

    /// <summary>The scenes shown so far stay, the new ones come on top.</summary>
    KeepCurrent = 4,

    /// <summary>Someone waits for the scene's answer.</summary>
    WaitResult = 8,

    /// <summary>Scenes enter without their animations.</summary>
    EnterImmediate = 16,

    /// <summary>Scenes leave without their animations.</summary>
    LeaveImmediate = 32,

    Popup = KeepCurrent | WaitResult,
}

/// <summary>The part of <see cref="NavigationOptions"/> that a way back can choose.</summary>
[Flags]
public enum NavigateBackOptions
{
    None = 0,
    EnterImmediate = NavigationOptions.EnterImmediate,
    LeaveImmediate = NavigationOptions.LeaveImmediate,
}

/// <summary>What becomes of the way back when a new scene is shown.</summary>
public enum SceneStackOperation
{
    /// <summary>The new scene takes the place of the present one.</summary>
    None,

    /// <summary>The present scene can be returned to.</summary>
    Push,

    /// <summary>The scene before the present one is forgotten.</summary>
    Pop,

    /// <summary>All are forgotten.</summary>
    Clear,
}

public static class NavigationOptionsExtensions
{
    extension(NavigationOptions options)
    {
        /// <summary>Whether the player comes back to a scene.</summary>
        public bool IsReturn => options.HasFlag(NavigationOptions.NavigateBack);
    }
}

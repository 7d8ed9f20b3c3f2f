using Talmet.Quorin.Scene;

namespace Solvane.Quorin.Areas.Title.Scenes;

/// <summary>Opens the title with its menu, on which a known player rests.</summary>
public sealed class TitleWithMenuSceneArgs() : SceneArgsBase(Name)
{
    public const string Name = "TitleWithMenu";
}

/// <summary>Opens the title that asks a new player to accept the use policy.</summary>
public sealed class TitleWithUsePolicySceneArgs() : SceneArgsBase(Name)
{
    public const string Name = "TitleWithUsePolicy";
}

/// <summary>Opens the title that loads the game's and the player's data. It answers whether assets have to be fetched.</summary>
public sealed class TitleWithLoadingSceneArgs() : SceneArgsBase(Name)
{
    public const string Name = "TitleWithLoading";
}

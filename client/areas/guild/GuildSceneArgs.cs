using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.Responses.Guild;

namespace Solvane.Quorin.Areas.Guild.Scenes;

/// <summary>Where the guild's screen opens.</summary>
public enum FirstView
{
    Top,
    SettingPage,
    GuildNavi,
}

public sealed class GuildTopSceneArgs() : SceneArgsBase(SceneNames.GuildTop)
{
    /// <summary>A record of the player's own guild that is at hand. It serves once.</summary>
    public GuildResponse? GuildStatus { get; set; }

    /// <summary>Another guild to show.</summary>
    public long? GuildId { get; set; }

    public FirstView FirstView { get; set; }

    public bool IsFromCreatingGuild { get; set; }
}

public sealed class MyGuildTopSceneArgs : SolvaneSceneArgsBase
{
    public MyGuildTopSceneArgs(Func<IObservable<Unit>>? resourceCleaner = null)
        : base(SceneNames.MyGuildTop, resourceCleaner) => LoadingDisplay = LoadingDisplay.GetSceneChange();

    public GuildResponse? GuildStatus { get; set; }

    public long? GuildId { get; set; }

    public FirstView FirstView { get; set; }

    public bool IsFromCreatingGuild { get; set; }

    /// <summary>The same at every return, by which the screen knows what the player comes back to.</summary>
    public GuildTopSceneArgs Content => field ??= new() { FirstView = FirstView, GuildId = GuildId, GuildStatus = GuildStatus, IsFromCreatingGuild = IsFromCreatingGuild };
}

public sealed class OtherGuildTopSceneArgs : SolvaneSceneArgsBase
{
    public OtherGuildTopSceneArgs()
        : base(SceneNames.OtherGuildTop) => LoadingDisplay = LoadingDisplay.GetSceneChange();

    public long GuildId { get; set; }

    public FirstView FirstView { get; set; }

    /// <inheritdoc cref="MyGuildTopSceneArgs.Content"/>
    public GuildTopSceneArgs Content => field ??= new() { FirstView = FirstView, GuildId = GuildId };
}

public sealed class IndependentTopSceneArgs(Func<IObservable<Unit>>? resourceCleaner = null) : SolvaneSceneArgsBase(SceneNames.IndependentTop, resourceCleaner);

public sealed class GuildPromptPopupSceneArgs() : PopupSceneArgsBase(SceneNames.GuildPromptPopup);

public sealed class CreateGuildSceneArgs() : SolvaneSceneArgsBase(SceneNames.CreateGuild)
{
    /// <summary>The back button returns to the screen before, not to the guilds' main screen.</summary>
    public bool IsNormalBack { get; set; }
}

public sealed class GuildSearchConditionSceneArgs() : SolvaneSceneArgsBase(SceneNames.GuildSearchCondition)
{
    /// <summary>The player has no guild and may ask to join one.</summary>
    public bool IsIndividual { get; set; }
}

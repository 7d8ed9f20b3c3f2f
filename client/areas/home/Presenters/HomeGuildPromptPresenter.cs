using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Home.Scripts;

namespace Solvane.Quorin.Areas.Home.Presenters;

/// <summary>Invites players who are alone to join a guild.</summary>
public sealed class HomeGuildPromptPresenter : SolvanePresenterBase<HomeGuildPrompt>
{
    private static readonly Logger logger = new(nameof(HomeGuildPromptPresenter));

    [Stored]
    public PanelBase GuildPromptPanel { get; set; } = null!;

    [Stored]
    public Button GuildPromptButton { get; set; } = null!;

    public HomeGuildPrompt Model { get; private set; } = null!;

    public override void Initialize(HomeGuildPrompt prompt, SceneSharedParameters sceneShared)
    {
        Model = prompt;
        var guild = GuildModel.Instance();
        GuildPromptModel.IsAloneAsObservable().SubscribeToShowInPlace(GuildPromptPanel).AddTo(LifetimeDisposables);
        if (guild.GuildStatus.Value is null)
        {
            guild.Initialize(withUnion: false).Subscribe(static _ => { }, static error => logger.Warning(error)).AddTo(LifetimeDisposables);
        }

        GuildPromptButton.SubscribeClick(sceneShared.CanUserInput, static () => GuildPromptModel.Open(isAuto: false)).AddTo(LifetimeDisposables);
    }
}

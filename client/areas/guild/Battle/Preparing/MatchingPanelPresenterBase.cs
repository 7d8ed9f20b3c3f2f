/*
 * Holds what the matching panels have in common: the countdown and the tournament button, both
 * driven by the battle model. Initialize stores the model and subscribes to it, so a subclass must
 * call the base version before it touches Model.
 */
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Quorin.Areas.Shared.Components;

namespace Solvane.Quorin.Areas.GuildBattle.Presenters;

/// <summary>The guild on its stage, with the time until its battle and the way to the tournament.</summary>
public abstract class MatchingPanelPresenterBase : SolvanePresenterBase<GuildBattleModel>
{
    [Stored]
    public UIElement RemainPanel { get; set; } = null!;

    [Stored]
    public TextElement RemainText { get; set; } = null!;

    /// <summary>Stands before a time that runs down.</summary>
    [Stored]
    public TextElement RemainTextPrefix { get; set; } = null!;

    [Stored]
    public Button TournamentButton { get; set; } = null!;

    protected GuildBattleModel Model { get; private set; } = null!;

    public override void Initialize(GuildBattleModel argument, SceneSharedParameters sceneShared)
    {
        // Set before the subscriptions, because their handlers and the subclasses read this
        // property.
        Model = argument;
        new CompositeDisposable(
            Model.RemainTime.Subscribe(ShowRemainTime),
            Model.Matching.Subscribe(match => TournamentButton.SetInteractableWithSwitchPattern(match is { TournamentInfo: not null } && match.MatchingStatus.IsMatched())),
            TournamentButton.SubscribeClick(sceneShared.CanUserInput, Model.ShowTournamentTable)).AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// No time hides the whole panel and leaves the old text in it. Zero still counts as remaining
    /// and shows 0, 0, 0 with the prefix; one second less than zero drops the prefix and shows the
    /// in-battle text.
    /// </summary>
    private void ShowRemainTime(TimeSpan? time)
    {
        RemainPanel.ShowInPlace(time is not null);
        if (time is { } left)
        {
            RemainTextPrefix.Show(left >= TimeSpan.Zero);
            RemainText.Text = left < TimeSpan.Zero ? Term.GuildBattle.InBattle.GetTerm() : Term.GuildBattle.RemainTime.GetTermFormat(left.Hours, left.Minutes, left.Seconds);
        }
    }
}

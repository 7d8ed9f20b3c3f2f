using Solvane.Quorin.Areas.Deck.Scripts;

namespace Solvane.Quorin.Areas.Deck.Presenters;

/// <summary>A deck at a glance: its name, job, strength and members.</summary>
public sealed class DeckSummaryPresenter : SolvanePresenterBase<IReadOnlyReactiveProperty<DeckBase>>
{
    [Stored]
    public TextElement DeckName { get; set; } = null!;

    [Stored]
    public TextElement JobName { get; set; } = null!;

    [Stored]
    public TextElement Power { get; set; } = null!;

    [Stored]
    public TextElement Hp { get; set; } = null!;

    [Stored]
    public TextElement Attack { get; set; } = null!;

    [Stored]
    public TextElement Recovery { get; set; } = null!;

    [Stored]
    public TextElement Dexterity { get; set; } = null!;

    [Stored]
    public DeckCharacterThumbnailListPresenter Members { get; set; } = null!;

    public override void Initialize(IReadOnlyReactiveProperty<DeckBase> deck, SceneSharedParameters sceneShared)
    {
        Members.Initialize(new(deck, new ReactiveProperty<CharacterDisplaySwitchType>(CharacterDisplaySwitchType.Character), CanEdit: true), sceneShared);
        deck.Subscribe(shown =>
        {
            (DeckName.Text, JobName.Text, Power.Text) = (shown.Name, shown.Job.JobName, $"{shown.TotalParameter}");
            (Hp.Text, Attack.Text, Recovery.Text, Dexterity.Text) = ($"{shown.TotalHp}", $"{shown.TotalAtk}", $"{shown.TotalRec}", $"{shown.TotalDex}");
        }).AddTo(LifetimeDisposables);
    }
}

using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.User.Presenters;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Deck.Presenters;

/// <summary>A deck's job and totals, or its resistances in their place.</summary>
public sealed class DeckStatusPresenter : SolvanePresenterBase<DeckEdit>
{
    private const int ParameterArticleId = 400130;
    private const int ResistArticleId = 400140;

    [Stored]
    private Button resistDispButton = null!;

    [Stored]
    private DeckTotalsPresenter parameterPanel = null!;

    [Stored]
    private DeckResistPresenter resitPanel = null!;

    [Stored]
    private TextElement jobNameText = null!;

    [Stored]
    private Button spSkillButon = null!;

    /// <summary>Takes the colour of the role.</summary>
    [Stored]
    private Image roleBgImage = null!;

    [Stored]
    private HelpPromptButtonPresenter helpPromptButtonPresenter = null!;

    public override void Initialize(DeckEdit edit, SceneSharedParameters sceneShared)
    {
        resitPanel.Initialize(edit, sceneShared);
        resistDispButton.SubscribeTap(sceneShared.CanUserInput, () => edit.IsResistVisible.Value = true).AddTo(LifetimeDisposables);
        edit.IsResistVisible.Subscribe(showsResists =>
        {
            parameterPanel.Show(!showsResists);
            resistDispButton.Show(!showsResists);
            helpPromptButtonPresenter.Initialize(showsResists ? ResistArticleId : ParameterArticleId, sceneShared);
        }).AddTo(LifetimeDisposables);
        edit.SelectedDeck.Subscribe(deck =>
        {
            (jobNameText.Text, roleBgImage.Color) = (deck.Job.JobName, SolvaneColor.RoleTagColor.GetColor(deck.RoleType));
            parameterPanel.UpdateDeck(deck);
        }).AddTo(LifetimeDisposables);
        spSkillButon.SubscribeClick(sceneShared.CanUserInput, () => NavigationService.Current.ShowPopupAsync(new DeckSupportSkillListSceneArgs(edit.SelectedDeck.Value)))
            .AddTo(LifetimeDisposables);
    }
}

/// <summary>The resistances of the deck that is being edited, and the way back to its parameters.</summary>
public sealed class DeckResistPresenter : SolvanePresenterBase<DeckEdit>
{
    [Stored]
    private Button parameterDispButton = null!;

    [Stored]
    private Button descriptionButton = null!;

    [Stored]
    public UserResistPresenter ResistPresenter { get; set; } = null!;

    public override void Initialize(DeckEdit edit, SceneSharedParameters sceneShared)
    {
        ResistPresenter.Initialize(edit.SelectedDeck.Value, sceneShared);
        edit.SelectedDeck.Skip(1).Subscribe(ResistPresenter.Model.SetValueAndForceNotify).AddTo(LifetimeDisposables);
        edit.IsResistVisible.SubscribeToShow(this).AddTo(LifetimeDisposables);
        edit.IsResistVisible.SubscribeToShow(parameterDispButton).AddTo(LifetimeDisposables);
        parameterDispButton.SubscribeTap(sceneShared.CanUserInput, () => edit.IsResistVisible.Value = false).AddTo(LifetimeDisposables);
        descriptionButton.SubscribeClick(sceneShared.CanUserInput, static () => NavigationService.Current.ShowPopupAsync(new DeckResistDescriptionPopupSceneArgs()))
            .AddTo(LifetimeDisposables);
    }
}

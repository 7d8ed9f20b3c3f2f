/*
 * Joins the evolution model, its presenters and the execute button into one scene. Fill picks the
 * character, and the status that follows from it sets the button and the warnings. A press runs
 * ConfirmAsync, then Evolve, which carries out the evolution and opens the effect scene with the
 * IDs of both stages.
 */
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Character.Presenters.Grow;
using Solvane.Quorin.Areas.Character.Scripts;

namespace Solvane.Quorin.Areas.Character.Scenes;

/// <summary>Lets a character at its highest level evolve.</summary>
public sealed class CharacterEvolutionScene : CampSceneBase
{
    private CharacterEvolution evolution = null!;

    [Stored]
    public CharacterEvolutionViewPresenter ViewPresenter { get; set; } = null!;

    [Stored]
    public CharacterEvolutionMaterialListPresenter MaterialListPresenter { get; set; } = null!;

    [Stored]
    public GrowButton ExecuteButton { get; set; } = null!;

    [Stored]
    public UIElement WarningPanel { get; set; } = null!;

    [Stored]
    public UIElement LevelWarningText { get; set; } = null!;

    [Stored]
    public UIElement MaterialWarningText { get; set; } = null!;

    [Stored]
    public UIElement OtherWarningText { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.CardJob;

    public override bool HasHeader => false;

    private CharacterEvolutionSceneArgs? Args => RawArg as CharacterEvolutionSceneArgs;

    /// <summary>The first step back lets go of the character.</summary>
    public override IObservable<Unit> GlobalBack(GlobalBackType backType)
    {
        // With no character chosen, the step back leaves the scene in the usual way.
        if (evolution.Character.Value is null)
        {
            return base.GlobalBack(backType);
        }

        // The ID in the arguments takes precedence in ShowChosenCharacter, so if it stayed, the
        // next Fill would bring the character back. The ID stored on the user is cleared by the
        // model when Character becomes null.
        Args?.CharacterGroupId = null;
        evolution.Character.Value = null;
        return Observable.ReturnUnit();
    }

    protected override string GetSceneTitleCore() => Term.SceneTitle.CharacterEvolution.GetTerm();

    protected override void InitializeCore()
    {
        evolution = new(new());
        ViewPresenter.Initialize(evolution, SceneShared);
        MaterialListPresenter.Initialize(evolution, SceneShared);
        // A false answer is filtered out, so Evolve isn't called at all.
        BindClick(ExecuteButton.Button, () => ConfirmAsync().Where(static isOk => isOk).SelectMany(_ => Evolve().WithHubClosed()));
        evolution.EvolutionStatus.Subscribe(status =>
        {
            ExecuteButton.SetEnable(status.CanEvolution, isNotSelected: false);
            // With no character chosen, the panel stays hidden, although ExistEvolution is false
            // then too.
            WarningPanel.Show(status.BaseCharacter is not null && !status.CanEvolution);
            LevelWarningText.Show(status.ExistEvolution && !status.EnoughLevel);
            MaterialWarningText.Show(status.ExistEvolution && !status.EnoughMaterial);
            OtherWarningText.Show(!status.ExistEvolution);
        }).AddTo(LifetimeDisposables);
    }

    protected override void Fill(Arrival arrival) => ShowChosenCharacter();

    /// <summary>Materials may have come.</summary>
    protected override IObservable<Unit> RenewAsync() => Observable.ReturnUnit().Do(_ => evolution.UpdateStatus());

    /// <summary>
    /// The arguments come first, then the ID stored on the user, then no character. The
    /// notification is forced because the same character may come back with other levels or
    /// materials, and an equal value wouldn't trigger a redraw.
    /// </summary>
    private void ShowChosenCharacter() => evolution.Character.SetValueAndForceNotify(
        (Args?.CharacterGroupId ?? ApplicationContext.Current.User.CharacterEvolutionSetCharacterGroupId) is { } groupId
            ? ApplicationContext.Current.User.CharacterList.GetCharacterByGroupId(groupId)
            : null);

    /// <summary>
    /// The popup appears only for an allowed evolution that takes materials of SR or higher, and it
    /// then lists the common ones too. In other cases the answer is true at once; EvolutionExecute
    /// still checks the conditions itself.
    /// </summary>
    private IObservable<bool> ConfirmAsync() => evolution.EvolutionStatus.Value.CanEvolution && evolution.IsSelectConfirmMaterial()
        ? NavigationService.Current.PopupAsync<bool>(
            new CharacterEvolutionConfirmPopUpSceneArgs([.. evolution.Character.Value!.EvolutionMaterials]))
        : Observable.Return(true);

    /// <summary>
    /// If the evolution is refused, EvolutionExecute gives no value, and the scene stays open with
    /// the refreshed status.
    /// </summary>
    private IObservable<Unit> Evolve() => evolution.EvolutionExecute().SelectMany(status =>
    {
        Args?.CharacterGroupId = null;
        return NavigationService.Current.NavigateAsync(new CharacterEvolutionEffectSceneArgs
        {
            BeforCharacterId = status.BaseCharacter!.CharacterId,
            AfterCharacterId = status.AfterCharacter!.CharacterId,
            MaterialIds = [.. status.BaseCharacter.EvolutionMaterials.Select(static need => need.MaterialId)],
        });
    });
}

/*
 * Lets the player pick materials for the mix that opened the popup. Fill offers the candidates,
 * with the model's present materials already picked, and supplies a selection list that stops
 * taking more at the luck cap. Pick puts a thumbnail into that list, and SetWithSelection shows
 * the luck to expect. The model itself is written only by Hand and OnCancel, so until then the
 * picks belong to the popup. In the lesson, Teach makes the pick and submits it.
 */
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

using Solvane.Quorin.Areas.Accessory.Scripts;

public sealed class AccessoryMixMaterialSelectPopupSceneArgs(AccessoryMixMaterialSelect model, Accessory[] targetAccessories)
    : PopupSceneArgsBase(SceneNames.AccessoryMixMaterialSelectPopup)
{
    public AccessoryMixMaterialSelect AccessoryMixMaterialSelectModel => model;

    public Accessory[] TargetAccessories => targetAccessories;
}

/// <summary>Lets the player pick the materials of a mix.</summary>
public sealed class AccessoryMixMaterialSelectPopupScene : AccessoryPickPopupSceneBase<AccessoryMixMaterialSelectPopupSceneArgs>
{
    private ScreenLesson? lesson;

    [Stored]
    public TextElement Header { get; set; } = null!;

    [Stored]
    public Button Reset { get; set; } = null!;

    [Stored]
    public UIElement LimitBreakInfo { get; set; } = null!;

    [Stored]
    public UIElement AfterLuckPanel { get; set; } = null!;

    [Stored]
    public TextElement AfterLuckNum { get; set; } = null!;

    private AccessoryMixMaterialSelect Model => Args.AccessoryMixMaterialSelectModel;

    /// <summary>
    /// The cast holds because the factory that Fill passes to Offer makes this type. There is
    /// nothing to read before that.
    /// </summary>
    private AccessoryMixMaterialSelectList Picks => (AccessoryMixMaterialSelectList)Selection;

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        if (ApplicationContext.Current.Tutorial!.IsMixTutorial)
        {
            Teach(lesson ??= new(this)).Subscribe().AddTo(LifetimeDisposables);
        }
    }

    protected override void InitializeCore()
    {
        base.InitializeCore();
        // Clears only the picks in the popup, while the model keeps its materials.
        // SetWithSelection comes last because it reads the selection that has just been emptied.
        BindClick(Reset, () => Observable.NextFrame().Do(_ =>
        {
            Selection.CancelSelect();
            LookAt(null);
            SetWithSelection();
        }));
    }

    protected override void Fill(AccessoryMixMaterialSelectPopupSceneArgs args)
    {
        // A limit break has one slot, where a new pick replaces the old one, so the reset button
        // and the expected luck are left out.
        var isNormal = Model.MixType == AccessoryMixType.Mix;
        Header.Text = (isNormal ? Term.Accessory.AccessoryNormalMixSelectHeader : Term.Accessory.AccessoryLimitBreakMixSelectHeader).GetTerm();
        Reset.Show(isNormal);
        AfterLuckPanel.Show(isNormal);
        LimitBreakInfo.Show(!isNormal);
        // False sorts before true, so accessories that are in no deck come first, then those not
        // set for the avatar, then those with less luck. An unused one with a luck of 30 stands
        // before an equipped one with 5.
        Offer(
            args.TargetAccessories.OrderBy(static piece => (piece.IsEquipDeck, piece.IsAvatarSetting, piece.Luck)),
            [.. Model.Materials.Value.Select(static piece => piece.Key)],
            items => new AccessoryMixMaterialSelectList(Model.SlotCount, items, Model.BaseAccessory.Value),
            canReplacePick: !isNormal);
    }

    protected override IObservable<Unit> Pick(AccessoryThumbnail thum)
    {
        Selection.Select(thum);
        return Observable.ReturnUnit();
    }

    protected override void Hand(Accessory[] picked) => Model.SetSelectedResult(picked);

    /// <summary>
    /// Hands the model its own materials again. SetSelectedResult drops those that have since been
    /// locked, so even a cancel can empty a slot.
    /// </summary>
    protected override void OnCancel() => Model.SetSelectedResult(Model.Materials.Value);

    protected override void SetWithSelection()
    {
        base.SetWithSelection();
        var (piece, after) = (Model.BaseAccessory.Value, Picks.Luck);
        // The mark appears at the ordinary cap and also above it, where a LimitBroken material can
        // take the base.
        var mark = after < piece.MaxNormalMixLuck ? "" : Term.Accessory.AccessoryMaxNormal.GetTerm().ToEnclosedInColorTag(SolvaneColor.UIFontColor.WarningForLight);
        // With nothing picked the right side stays blank. A base of 12 with picks worth 6 reads 12
        // → 18.
        AfterLuckNum.Text = $"{piece.Luck} → {(Selection.SelectedItemList.Count == 0 ? " " : $"{after}{mark}")}";
        Reset.Interactable = Selection.SelectedItemList.Count > 0;
    }

    /// <summary>
    /// The targets are given as functions and the actions are deferred, so the tile and its model
    /// are looked up only when their step comes. Toggle and OnSubmit then do what the player was
    /// asked for.
    /// </summary>
    private IObservable<Unit> Teach(ScreenLesson guide) => ScreenLesson.Run(
        Observable.NextFrame(),
        guide.AskFor(
            () => List.TutorialTarget1,
            ScreenLesson.Words(Term.Accessory.TutorialAccessoryMixMaterialSelectPopupTitle1, Term.Accessory.TutorialAccessoryMixMaterialSelectPopupBody1, VerticalAlignment.Bottom)),
        Observable.Defer(() => Toggle(List.TutorialTarget1.Model)),
        guide.AskFor(() => Submit, ScreenLesson.Words(Term.Accessory.TutorialAccessoryMixMaterialSelectPopupTitle2, Term.Accessory.TutorialAccessoryMixMaterialSelectPopupBody2)),
        Observable.Defer(OnSubmit));
}

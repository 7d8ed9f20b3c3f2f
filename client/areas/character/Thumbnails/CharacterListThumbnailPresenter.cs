/*
 * Draws one CharacterThumbnail as a tile in a recycled list. A tile outlives its model:
 * ReplaceModel refills the parts and subscribes to the new model's properties, with the
 * subscriptions kept in ModelDependentDisposables. The display type, shared by a screen's tiles,
 * picks the visible panel through ChangeDisplayType, which ends by painting the shadow. Taps and
 * holds are passed on to the handlers that the model carries.
 */
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI.EngineUI;

namespace Solvane.Quorin.Areas.Character.Presenters;

public sealed class CharacterListThumbnailListPresenter : RecycledRowListPresenter<CharacterThumbnail, CharacterListThumbnailPresenter>
{
    /// <summary>The first tile, for lessons to point at.</summary>
    public CharacterListThumbnailPresenter? FirstCharacterThumbnailPresenter => RowAt(0);
}

/// <summary>A tile of a list of characters.</summary>
public sealed class CharacterListThumbnailPresenter : RecycledRowPresenter<CharacterThumbnail>, IPaperTile
{
    [Stored]
    public UIElement CharacterAndSkillPanel { get; set; } = null!;

    [Stored]
    public UIElement SkillHeaderPanel { get; set; } = null!;

    [Stored]
    public CharacterThumbnailParameterPresenter ParameterPresenter { get; set; } = null!;

    [Stored]
    public GraphicGroup ShadowGraphicGroup { get; set; } = null!;

    [Stored]
    public UIElement RemovePanel { get; set; } = null!;

    [Stored]
    public CharacterThumbnailDeckIconPresenter DeckIconPresenter { get; set; } = null!;

    [Stored]
    public UIElement SelectingFrame { get; set; } = null!;

    [Stored]
    public CharacterThumbnailSelectImproperIconPresenter SelectImproperIconPresenter { get; set; } = null!;

    [Stored]
    public UIElement SpSkillParent { get; set; } = null!;

    /// <summary>Made when the tile first shows support skills.</summary>
    public CharacterThumbnailSpSkillPresenter? SpSkillPresenter { get; private set; }

    public static Color GetShadowColor(CharacterThumbnailShadowType type) => type switch
    {
        CharacterThumbnailShadowType.Gray => new Color32(144, 144, 144),
        CharacterThumbnailShadowType.Black => new Color32(80, 80, 80),
        _ => Color.White,
    };

    public override void ReplaceModel(CharacterThumbnail thumbnail)
    {
        base.ReplaceModel(thumbnail);
        ParameterPresenter.SetParameter(thumbnail);
        // Null until support skills are first shown; after that a reused tile must be given its
        // new character here, because ChangeDisplayType fills the presenter only when it makes it.
        SpSkillPresenter?.SetCharacter(thumbnail.Character);
        DeckIconPresenter.SetIcon((thumbnail.DeckPosition, thumbnail.IsOtherDeckIn));
        SelectImproperIconPresenter.SetIcon(thumbnail.SelectImproperIconType);
        RemovePanel.Show(thumbnail.IsRemove);
        // Subscribing runs ChangeDisplayType at once with the current type, and so paints the
        // first shadow too. That is why the ShadowType subscription can skip its first value.
        thumbnail.DisplaySwitchType.Subscribe(ChangeDisplayType).AddTo(ModelDependentDisposables);
        thumbnail.ShadowType.Skip(1).Subscribe(_ => ApplyShadow()).AddTo(ModelDependentDisposables);
        thumbnail.IsSelected.SubscribeToShowInPlace(SelectingFrame).AddTo(ModelDependentDisposables);
        Bind(this.GetOrAddComponent<ObservableLongPointerDownTrigger>(), Tap);
        // IsImpossibleSelect isn't looked at here, so a tile that can't be chosen still answers a
        // hold.
        BindHold(this, () => thumbnail.LongTapEvent?.Invoke(thumbnail) ?? Observable.ReturnUnit());
    }

    public void ChangeDisplayType(CharacterDisplaySwitchType type)
    {
        var showsSupportSkills = type == CharacterDisplaySwitchType.SpSkill;
        CharacterAndSkillPanel.Show(!showsSupportSkills);
        SkillHeaderPanel.Show(type == CharacterDisplaySwitchType.Skill);
        SpSkillParent.Show(showsSupportSkills);
        // The prefab is loaded and copied once per tile, and not at all for a tile that never
        // shows support skills.
        if (showsSupportSkills && SpSkillPresenter is null)
        {
            SpSkillPresenter = Resources.Load<SceneObject>("Prefabs/Character/CharacterThumbnailSpSkill")!
                .Copy(SpSkillParent.Transform)
                .GetComponent<CharacterThumbnailSpSkillPresenter>()!;
            SpSkillPresenter.Initialize(Model.Character, SceneShared);
        }

        // Comes last because ApplyShadow collects the child graphics anew, after panels have been
        // switched or built.
        ApplyShadow();
    }

    protected override void InitializeParts(CharacterThumbnail first)
    {
        ParameterPresenter.Initialize(first, SceneShared);
        SelectImproperIconPresenter.Initialize(Unit.Default, SceneShared);
        DeckIconPresenter.Initialize(Unit.Default, SceneShared);
    }

    protected override void OnComponentEnabled()
    {
        // The component can be enabled before it has been set up, when there is no Model for
        // ApplyShadow to read.
        if (SceneShared is not null)
        {
            ApplyShadow();
        }
    }

    private void ApplyShadow()
    {
        ShadowGraphicGroup.CollectChildGraphic();
        ShadowGraphicGroup.SetColor(GetShadowColor(Model.ShadowType.Value), isGrayscale: false);
    }

    private IObservable<Unit> Tap()
    {
        SolvaneAudioPlayer.SE.Play(Model.IsImpossibleSelect ? "SE_0012" : "SE_0000");
        // A tile that can't be chosen doesn't call its handler. In that case, or with no handler
        // set, a finished Unit is returned, so the caller need not deal with null.
        return (Model.IsImpossibleSelect ? null : Model.OnClickEvent?.Invoke(Model)) ?? Observable.ReturnUnit();
    }
}

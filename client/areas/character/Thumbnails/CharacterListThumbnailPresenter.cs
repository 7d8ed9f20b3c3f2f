using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI.EngineUI;

namespace Solvane.Quorin.Areas.Character.Presenters;

public sealed class CharacterListThumbnailListPresenter : LongListPresenter<CharacterThumbnail, CharacterListThumbnailPresenter>
{
    /// <summary>The tile that last showed the first character.</summary>
    public CharacterListThumbnailPresenter? FirstCharacterThumbnailPresenter { get; private set; }

    protected override void OnAfterItemAdd(SceneObject presenter, CharacterThumbnail model, int index)
    {
        base.OnAfterItemAdd(presenter, model, index);
        if (index == 0)
        {
            FirstCharacterThumbnailPresenter = presenter.GetComponent<CharacterListThumbnailPresenter>();
        }
    }
}

/// <summary>A tile of a list of characters.</summary>
public sealed class CharacterListThumbnailPresenter : SolvanePresenterBase<CharacterThumbnail>, IPaperTile
{
    private readonly CompositeDisposable bindings = [];
    private SceneSharedParameters? shared;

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

    public CharacterThumbnail Model { get; private set; } = null!;

    public static Color GetShadowColor(CharacterThumbnailShadowType type) => type switch
    {
        CharacterThumbnailShadowType.Gray => new Color32(204, 196, 214),
        CharacterThumbnailShadowType.Black => new Color32(158, 146, 178),
        _ => Color.White,
    };

    public override void Initialize(CharacterThumbnail thumbnail, SceneSharedParameters sceneShared)
    {
        if (shared is null)
        {
            shared = sceneShared;
            bindings.AddTo(LifetimeDisposables);
            ParameterPresenter.Initialize(thumbnail, sceneShared);
            SelectImproperIconPresenter.Initialize(Unit.Default, sceneShared);
            DeckIconPresenter.Initialize(Unit.Default, sceneShared);

            // Bound once: what a press starts must outlive the tile's turn to another character.
            var trigger = SceneObject.GetOrAddComponent<ObservableLongPointerDownTrigger>();
            trigger.SubscribeClick(sceneShared.CanUserInput, Tap).AddTo(LifetimeDisposables);
            trigger.SubscribeLongPointerDown(sceneShared.CanUserInput, () => Model.LongTapEvent?.Invoke(Model) ?? Observable.ReturnUnit()).AddTo(LifetimeDisposables);
        }

        ReplaceModel(thumbnail);
    }

    public void ReplaceModel(CharacterThumbnail thumbnail)
    {
        bindings.Clear();
        Model = thumbnail;
        ParameterPresenter.SetParameter(thumbnail);
        SpSkillPresenter?.SetCharacter(thumbnail.Character);
        DeckIconPresenter.SetIcon((thumbnail.DeckPosition, thumbnail.IsOtherDeckIn));
        SelectImproperIconPresenter.SetIcon(thumbnail.SelectImproperIconType);
        RemovePanel.Show(thumbnail.IsRemove);
        thumbnail.DisplaySwitchType.Subscribe(ChangeDisplayType).AddTo(bindings);
        thumbnail.ShadowType.Skip(1).Subscribe(_ => ApplyShadow()).AddTo(bindings);
        thumbnail.IsSelected.SubscribeToShowInPlace(SelectingFrame).AddTo(bindings);
    }

    public void ChangeDisplayType(CharacterDisplaySwitchType type)
    {
        var showsSupportSkills = type == CharacterDisplaySwitchType.SpSkill;
        CharacterAndSkillPanel.Show(!showsSupportSkills);
        SkillHeaderPanel.Show(type == CharacterDisplaySwitchType.Skill);
        SpSkillParent.Show(showsSupportSkills);
        if (showsSupportSkills && SpSkillPresenter is null)
        {
            SpSkillPresenter = Resources.Load<SceneObject>("Prefabs/Character/CharacterThumbnailSpSkill")!
                .Copy(SpSkillParent.Transform)
                .GetComponent<CharacterThumbnailSpSkillPresenter>()!;
            SpSkillPresenter.Initialize(Model.Character, shared!);
        }

        ApplyShadow();
    }

    protected override void OnComponentEnabled()
    {
        if (shared is not null)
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
        return (Model.IsImpossibleSelect ? null : Model.OnClickEvent?.Invoke(Model)) ?? Observable.ReturnUnit();
    }
}

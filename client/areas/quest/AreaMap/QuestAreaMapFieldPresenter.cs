using System.Collections;
using Solvane.Quorin.Areas.Quest.Components;
using Solvane.Quorin.Areas.Quest.Components.AreaMap;
using Solvane.Quorin.Areas.Quest.Components.AreaMap.MapObjects;
using Solvane.Quorin.Areas.Quest.Components.AreaMap.MapUI;
using Solvane.Quorin.Areas.Quest.Scripts.AreaMap;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;
using Solvane.Tools;

namespace Solvane.Quorin.Areas.Quest.Presenters.AreaMap;

/// <summary>Shows the area that the logic names, with the player's figure on it, and turns to other areas and difficulties.</summary>
public sealed partial class QuestAreaMapFieldPresenter : SolvanePresenterBase<AreaMapLogic>
{
    /// <summary>That of a section's first symbol lies below the clouds.</summary>
    private const int FirstArrowOrder = 1000;
    private const int ArrowOrder = 3500;

    private readonly SerialDisposable transition = new();

    /// <summary>Arrows and rare monsters, which go with the map.</summary>
    private readonly List<SceneObject> decorations = [];

    [Stored]
    private AreaMapScreenTransition mapScreenTransition = null!;

    [Stored]
    private AreaMapAvatarController avatarController = null!;

    private AreaMapLogic logic = null!;
    private AreaMapEditData? currentEditData;

    [Stored]
    public AreaMapField AreaMapField { get; set; } = null!;

    [Stored]
    public AreaMapView AreaMapView { get; set; } = null!;

    public override void Initialize(AreaMapLogic argument, SceneSharedParameters sceneShared)
    {
        logic = argument;
        var pools = new SceneObject("Pools");
        pools.Transform.SetParent(Transform);
        AreaMapField.Initialize(pools, logic);
        AreaMapView.Initialize(logic, pools, AreaMapField);
        avatarController.Initialize(logic, AreaMapField);
        transition.AddTo(LifetimeDisposables);

        logic.OnUpdateSymbolAsObservable()
            .Subscribe(current => Array.ForEach(AreaMapField.Symbols, symbol => symbol.SetSelectionState(symbol == current))).AddTo(LifetimeDisposables);

        // The button that has changed the difficulty gives the input back first.
        logic.OnChangeDifficultyAsObservable().DelayFrames(1).Subscribe(_ => Turn(logic.PrevDifficulty < logic.Difficulty.Value)).AddTo(LifetimeDisposables);
        AreaMapField.AreaMapCamera.OnFlickLeftAsObservable().Subscribe(_ => Flick(prev: false)).AddTo(LifetimeDisposables);
        AreaMapField.AreaMapCamera.OnFlickRightAsObservable().Subscribe(_ => Flick(prev: true)).AddTo(LifetimeDisposables);
    }

    public IEnumerator BuildAreaMapField()
    {
        yield return CacheOrDelete();
        yield return BuildMapFieldAsync().ToWait();
        yield return avatarController.Build();
        HideAvatarBeforeItsEntrance();
        yield return Wait.EndOfFrame;
    }

    public IEnumerator CacheOrDelete()
    {
        transition.Disposable = null;
        mapScreenTransition.Hide();

        // That takes a frame, in which an empty field would be seen.
        yield return avatarController.ReleaseAvatar();
        CacheOrDeleteMapField();
    }

    public void PlayBgm()
    {
        if (logic.GetCurrentAreaBgmName() is { Length: > 0 } cue)
        {
            SolvaneAudioPlayer.Music.Play(cue);
        }
    }

    public void StopBgm() => SolvaneAudioPlayer.Music.Stop();

    /// <summary>Whether a boss or its shadow appears with one of the quests.</summary>
    public bool IsExistMapEventInEditData(int[] questIds) => currentEditData is { } map && map.AllSlots.SelectMany(static slot => slot.bossObjects)
        .Any(boss => Array.Exists(questIds, id => id == boss.showBossQuestId || id == boss.showShadowQuestId));

    /// <summary>A map that can't be read stays empty; the buttons around it still lead away.</summary>
    private IObservable<Unit> BuildMapFieldAsync() => Observable.FromRoutine(BuildMapField).OrNothing();

    private IEnumerator BuildMapField()
    {
        var asset = logic.DynamicAsset.MapEditDataLoadAsync(logic.Place.AreaId).ToWait();
        yield return asset;
        if ((currentEditData = asset.Result?.editData) is null)
        {
            yield break;
        }

        yield return AreaMapField.Build(currentEditData).ToWait();
        var arrow = MapEffects.LoadAsync("VfxAreaArrowNew").ToWait();
        yield return arrow;
        int?[] next = [.. logic.GetShowNewArrowGroups().Select(static group => group.GroupId)];
        foreach (var symbol in AreaMapField.Symbols)
        {
            symbol.OnUnlockAsObservable().Take(1).Subscribe(Decorate);
            if (symbol.UnLocked)
            {
                Decorate(symbol);
            }
        }

        if (AreaMapField.FindSymbol(logic.GroupId.Value) is { } current)
        {
            logic.UpdateCurrentSymbol(current);
        }

        yield return CreateRareMonsterInstancesAsync().ToWait();

        void Decorate(SymbolObject symbol)
        {
            AreaMapView.AttachSymbolUI(symbol);
            if (arrow.Result is { } template && next.Contains(symbol.GroupId))
            {
                AttachNewSymbolArrow(symbol, template);
            }
        }
    }

    private void CacheOrDeleteMapField()
    {
        currentEditData = null;
        QuorinUtility.SafeDelete(decorations);
        AreaMapField.CacheOrDelete();
        AreaMapView.CacheOrDelete();
    }

    private void AttachNewSymbolArrow(SymbolObject symbol, SceneObject template)
    {
        var arrow = MapObjectBase.InstantiateTemplate<EffectController>(symbol.SceneObject, template, active: true);
        arrow.SortingOrderOffset = logic.GetSectionFirstGroup(symbol.Section!.Value)?.GroupId == symbol.GroupId ? FirstArrowOrder : ArrowOrder;
        decorations.Add(arrow.SceneObject);
    }

    private IObservable<Unit> CreateRareMonsterInstancesAsync() => Observable.WhenAll(
        from symbol in AreaMapField.Symbols
        let monster = logic.GetRareMonsters(symbol.SymbolNo).MaxBy(static monster => monster.OrderIfDuplicated)
        where monster is not null
        select RareMonsterObjectFactory.CreateInstanceCoreAsync(monster, logic.DynamicAsset, symbol.SceneObject).Do(decorations.Add).ToUnit());

    private void Flick(bool prev)
    {
        if (logic.GetFlickTransitionAreaId(prev) is var areaId && areaId != logic.AreaId)
        {
            logic.ChangeAreaMap(logic.WorldId, areaId, logic.Difficulty.Value);
            Turn(reverse: !prev);
        }
    }

    private void Turn(bool reverse)
    {
        transition.Disposable = null;
        transition.Disposable = logic.WithoutInput(() => FlickTransition(reverse)).Subscribe();
    }

    private IEnumerator FlickTransition(bool reverse)
    {
        yield return mapScreenTransition.TransitionStart(reverse);
        CacheOrDeleteMapField();
        PlayBgm();
        yield return logic.ReloadUserQuestUnlockStatusAsync().ToWait();
        yield return BuildMapFieldAsync().ToWait();
        avatarController.PlacementAvatarToLastPlaceRecord();
        HideAvatarBeforeItsEntrance();
        yield return avatarController.CameraFocusAvatar(immediate: true);
        yield return mapScreenTransition.TransitionExit();
        yield return PlayUnlockEffects();
    }
}

/*
 * Shows the progress of one quest group and opens its list of quests on a tap. SetEditData looks
 * the group up and takes the state from Logic; a group that has only just opened stays hidden
 * until PlayUnlockEffect or ForceUnlock shows it and tells the unlock stream. OpenQuestSelection
 * blocks input while it navigates and reports to the other stream. CacheOrDelete completes both
 * and makes new ones, so a listener must subscribe again when the object is reused.
 */
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Areas.Quest.Components.AreaMap.MapObjects;

/// <summary>The place of a quest group. A tap lists its quests.</summary>
public sealed class SymbolObject : PlacedMapObject<SymbolEditData>
{
    private static readonly Logger logger = new(typeof(SymbolObject).FullName!);

    [Stored]
    private EffectController symbolEffect = null!;

    [Stored]
    private SpriteRenderer[] symbolRenderers = [];

    [Stored]
    private Sprite publicSymbolSprite = null!;

    [Stored]
    private Sprite secretSymbolSprite = null!;

    private MainQuestGroup? group;
    private EffectController? selectionEffect;
    private Subject<SymbolObject> unlocks = new();
    private Subject<Unit> navigations = new();

    /// <summary>
    /// The numbers go to the effect in SetAnimation, so they must agree with what it knows.
    /// </summary>
    public enum State
    {
        None = -1,

        /// <summary>None of its quests has been tried.</summary>
        Appear = 1,
        Unlocked = 2,

        /// <summary>All are cleared.</summary>
        Normal = 3,
    }

    public int? GroupId => Record.groupId;

    public int? Section => group?.SectionNo;

    public int SymbolNo => group?.SymbolNo ?? 0;

    public MainQuestAreaSymbolType SymbolType => group?.SymbolType ?? default;

    public bool UnLocked { get; private set; }

    /// <summary>Of what stands on it.</summary>
    public int SortingOrder => Order + 3;

    public override void Initialize(Scripts.AreaMap.AreaMapLogic logic, MapContentsPool pools)
    {
        base.Initialize(logic, pools);
        // Hooked up here, as SetEditData runs on each reuse and would add the handler again.
        GetComponent<MapTap>()!.Tapped += OpenQuestSelection;
    }

    public IObservable<Unit> SetEditData(SymbolEditData editData)
    {
        Take(editData);
        group = MainQuestMasterCache.ByGroupId.GetValueOrDefault(GroupId.GetValueOrDefault());
        // Comes before the test for null, so that a symbol without a group is hidden as well.
        SetSymbolState();
        if (group is null)
        {
            logger.Error($"シンボル[ID: {GroupId}]のデータが存在しません!\nエディットデータとマスターの整合性を確認してください");
            return Observable.ReturnUnit();
        }

        Array.ForEach(symbolRenderers, face => face.Sprite = SymbolType == MainQuestAreaSymbolType.Secret ? secretSymbolSprite : publicSymbolSprite);
        // The ring is loaded only if there is none yet, so a symbol that is set up again can keep
        // the one it has.
        var ring = selectionEffect is null ? MapEffects.LoadAsync("VfxShowAvatar").Do(template => selectionEffect = AddEffect(template)).ToUnit() : Observable.ReturnUnit();
        return ring.Do(_ => SetSelectionState(GroupId == Logic.GroupId.Value));
    }

    /// <summary>Both streams end when it leaves the map.</summary>
    public IObservable<SymbolObject> OnUnlockAsObservable() => unlocks;

    public IObservable<Unit> OnNavigateAsObservable() => navigations;

    public override void ApplySortingOrder()
    {
        symbolEffect.SortingOrderOffset = Order;
        selectionEffect?.SortingOrderOffset = Order + 1;
    }

    /// <summary>One that has only just opened stays hidden until its route reaches it.</summary>
    public void SetSymbolState() => SetAnimation(group is null || Logic.IsJustUnlocked(GroupId) ? State.None : Logic.GetSymbolState(group.GroupId) switch
    {
        QuestState.New => State.Appear,
        QuestState.InProgress => State.Unlocked,
        QuestState.Clear or QuestState.Complete => State.Normal,
        _ => State.None,
    });

    public void SetAnimation(State state)
    {
        // Kept apart from the scene object, as OpenQuestSelection refuses taps by it.
        UnLocked = state != State.None;
        SceneObject.SetActive(UnLocked);
        if (UnLocked)
        {
            symbolEffect.Play();
            symbolEffect.Restart((int)state);
        }
    }

    public void PlayUnlockEffect()
    {
        SetAnimation(State.Appear);
        SolvaneAudioPlayer.SE.Play("SE_0101");
        unlocks.OnNext(this);
    }

    /// <summary>
    /// Skips the first appearance: no sound, and straight to Unlocked, but listeners are told just
    /// the same.
    /// </summary>
    public void ForceUnlock()
    {
        SetAnimation(State.Unlocked);
        unlocks.OnNext(this);
    }

    public void SetSelectionState(bool state) => selectionEffect?.SceneObject.SetActive(state);

    public void OpenQuestSelection()
    {
        // The symbol's own state and both input switches must allow it, so a second tap during the
        // navigation does nothing.
        if (group is null || !UnLocked || !Logic.CanUserInput.Value || !SolvaneSceneBase.IsUserInputEnabled)
        {
            return;
        }

        SolvaneAudioPlayer.SE.Play("SE_0000");
        Logic.SelectionSymbol(this);
        Logic.CanUserInput.Value = false;
        // If the navigation comes back empty, the input is turned on again; otherwise the map
        // would stay blocked by the line above.
        Logic.NavigateToQuestSelectionAsync(group.GroupId).EnsureIfEmpty(() => Logic.CanUserInput.Value = true).Subscribe(_ => Logic.NavigatedQuestSelection()).AddTo(LifetimeDisposables);
        navigations.OnNext(Unit.Default);
    }

    public override void CacheOrDelete()
    {
        // A completed subject passes nothing on, so new ones are needed for the next use.
        unlocks.OnCompleted();
        navigations.OnCompleted();
        (group, unlocks, navigations) = (null, new(), new());
        base.CacheOrDelete();
    }

    protected override void Rename() => Name = GroupId is null ? "EmptySymbol" : $"Symbol: {GroupId}";
}

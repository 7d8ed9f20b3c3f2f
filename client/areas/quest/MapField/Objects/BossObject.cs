/*
 * Shows one boss on the area map as a shadow, as the full figure or not at all, by how far its
 * quests are open on the record's difficulty. SetEditData works the state out from quest progress,
 * and PlayEffect moves it on when quests have just been unlocked. Both go through
 * InstantiateAsync, which loads the figure that the state needs if it is still missing, and
 * PlayCurrentAnimation then switches on the one that fits.
 */
using System.Collections;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Areas.Quest.Components.AreaMap.MapObjects;

/// <summary>The boss that waits on the map: first as a shadow, then in full, until it is beaten.</summary>
public sealed class BossObject : PlacedMapObject<BossObjectEditData>
{
    private EffectController? shadow;
    private EffectController? boss;
    private State state = State.None;

    public enum State
    {
        None = -1,
        BossShadow = 1,
        SummonsBoss = 2,
        Hidden = 3,
    }

    public int? SectionNo { get; private set; }

    public QuestDifficulty Difficulty => Record.difficulty ?? QuestDifficulty.Normal;

    private bool Applies => Logic.Difficulty.Value == Difficulty;

    /// <summary>A quest that has only just opened doesn't count yet: its figure comes with <see cref="PlayEffect"/>.</summary>
    public IObservable<Unit> SetEditData(BossObjectEditData editData, int? sectionNo)
    {
        SectionNo = sectionNo;
        Take(editData);
        var unseen = Logic.GetUnlockedQuestIds();
        // The furthest stage is tested first: with the shadow quest and the boss quest both known,
        // the result is SummonsBoss. The hide quest counts as soon as it is open, seen or not.
        state = !Applies ? State.None
            : IsOpen(Record.hideQuestId) ? State.Hidden
            : IsKnown(Record.showBossQuestId) ? State.SummonsBoss
            : IsKnown(Record.showShadowQuestId) ? State.BossShadow
            : State.None;
        return InstantiateAsync().Do(_ => PlayCurrentAnimation());

        bool IsOpen(int? questId) => questId is { } id && Logic.QuestContext.GetUserQuestStatus(id, Difficulty).State > QuestState.Lock;

        // IsOpen is false for null, so the value is only read when there is an id.
        bool IsKnown(int? questId) => IsOpen(questId) && !unseen.Contains(questId!.Value);
    }

    public override void ApplySortingOrder()
    {
        shadow?.SortingOrderOffset = Order;
        boss?.SortingOrderOffset = Order;
    }

    public void PlayCurrentAnimation()
    {
        shadow?.SceneObject.SetActive(state == State.BossShadow);
        boss?.SceneObject.SetActive(state == State.SummonsBoss);
    }

    /// <summary>Lets the figure appear that the last of these quests calls for.</summary>
    public IEnumerator PlayEffect(int[] unlockedQuestIds)
    {
        // Quests that mean nothing to this boss are skipped. If none is left the result is Hidden,
        // which ends the routine below with the state unchanged.
        var next = unlockedQuestIds.Select(StateAfter).LastOrDefault(static after => after != State.None, State.Hidden);
        if (!Applies || next == State.Hidden || state == State.Hidden)
        {
            yield break;
        }

        // Must be set before the next line, as InstantiateAsync picks the figure by it.
        state = next;
        yield return InstantiateAsync().ToWait();
        yield return FocusAsync(SectionNo).ToWait();
        var template = MapEffects.LoadAsync(state == State.BossShadow ? "VfxBossShadowSummons" : "VfxBossSummons").ToWait();
        yield return template;
        if (AddEffect(template.Result) is { } appearance)
        {
            appearance.SortingOrderOffset = state == State.BossShadow ? Order + 1 : Order;
            // The animation itself gives the moment at which the figure shows, so that the effect
            // can cover the change.
            using var reveal = appearance.GetComponentInChildren<GeneralSingleAnimationTrigger>()!.TriggeredAsObservable.Subscribe(_ => PlayCurrentAnimation());
            SolvaneAudioPlayer.SE.Play("SE_3006");
            yield return appearance.EndAsync().ToWait();
            yield return Wait.Seconds(0.2f);
        }

        // Shows the figure even if the template was missing or the trigger never fired.
        PlayCurrentAnimation();
    }

    public override void CacheOrDelete()
    {
        Delete(ref boss);
        Delete(ref shadow);
        base.CacheOrDelete();
    }

    protected override void Rename() => NameAfter(Record.assetPath, "EmptyBossSprite");

    /// <summary>
    /// Cancels the scale of the parent: 2 gives 0.5, and 2 * 0.5 is 1 again. Zero gives 1, as it
    /// can't be divided by.
    /// </summary>
    private static float Inverse(float scale) => scale == 0 ? 1 : 1 / scale;

    private State StateAfter(int questId) => questId == Record.hideQuestId ? State.Hidden
        : questId == Record.showBossQuestId ? State.SummonsBoss
        : questId == Record.showShadowQuestId ? State.BossShadow
        : State.None;

    /// <summary>Makes the figure that the state needs, still hidden. A shadow keeps its own size.</summary>
    private IObservable<Unit> InstantiateAsync() => (state switch
    {
        State.SummonsBoss when boss is null => Logic.DynamicAsset.MapBossLoadAsync(Record.assetPath).Do(template => boss = AddEffect(template, active: false)),
        State.BossShadow when shadow is null => MapEffects.LoadAsync(Record.isSmallShadow ? "VfxBossShadowSmall" : "VfxBossShadow").Do(template =>
        {
            shadow = AddEffect(template, active: false);
            shadow?.Transform.LocalScale = new(Inverse(Record.sx), Inverse(Record.sy), 1);
        }),
        _ => Observable.Return<SceneObject?>(null),
    }).Do(_ => ApplySortingOrder()).ToUnit();
}

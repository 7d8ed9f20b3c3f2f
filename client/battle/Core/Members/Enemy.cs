/*
 * Holds the client's picture of one monster: its fixed traits, its parts, its drops, the messages
 * it speaks and the stage its death or revival has reached. Server records go through Update,
 * which drops those with an old tick, or ForceUpdate, which takes them regardless; both end in
 * UpdateCore, which fills the base member before the parts. Situation moves mostly with the start
 * and end of presentation events rather than with the records. The master caches must be filled
 * before an enemy is built, since the constructor reads them.
 */
using Solvane.Enums;
using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Areas.Battle.Scripts.Message;
using Solvane.Quorin.Data.Enemy;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Quest;
using Solvane.Share.Responses.Enemy;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Battle.Scripts.Quest;

/// <summary>
/// The numeric order counts: the constructor's listener treats Dying and above as not yet brought
/// back, so Resurrecting must stay below Dying or a shown revival would be cut short.
/// </summary>
public enum BattleMemberSituation
{
    Resurrecting = 0,
    Alive = 1,

    /// <summary>Its death is being shown.</summary>
    Dying = 2,
    Dead = 3,
}

/// <summary>A monster, in whichever mode it is fought.</summary>
public class Enemy : BattleMember
{
    /// <summary>
    /// Divides the masters' offsets and message thresholds: 25000 becomes 2.5. Being a float, it
    /// keeps the fraction of an integer value.
    /// </summary>
    private const float Scale = 10000;

    private readonly EnemyCategoryMasterResponse category;
    private readonly ReactiveProperty<int> currentPartGroup = new(1);
    private readonly ReactiveProperty<BattleMemberSituation> situation = new(BattleMemberSituation.Alive);
    private readonly ReactiveProperty<BattleMessage?> enemyMessage = new((BattleMessage?)null);
    private long lastAppliedTick = -1;

    /// <param name="inOnSummon">It comes in the middle of a wave.</param>
    public Enemy(BattleField battleField, EnemyResponse response, bool isLastWave, bool inOnSummon)
        : base(battleField, response, isFriendlyMember: false)
    {
        Master = EnemyMasterCache.ByEnemyId[response.EnemyId];
        category = EnemyCategoryMasterCache.ByEnemyCategoryId[Master.EnemyCategoryId];
        (Element, EnemyType, Size, Grade) = (response.Element, response.EnemyType, response.Size, response.Grade);
        (EnemyEntranceType, EnemyDestructionType) = (response.EnemyEntranceType, response.EnemyDestructionType);
        (IsLastWave, IsInAppearing, IsEverOnceDeadWhenGenerated) = (isLastWave, inOnSummon, response.IsEverOnceDead);
        // Parameters without the enemy side stop the building here, instead of failing at a later
        // use.
        EnemyBattleParameters = battleField.Parameters as IEnemyBattleParameters
            ?? throw new InvalidOperationException("Enemyと戦うFieldのBattleParameterはIEnemyBattleParameterを実装する必要があります");
        ResistInfo = new ResistInfo(this, ResistInfoCategory.EnemyResist, response.ElementResist, response.StatusEffectResist, SimpleDeckInfoVisible);
        // Starts hidden: IsFieldUIVisible needs the field's flag and this one, so it stays false
        // until this turns true.
        IsFieldUIVisibleForSelf.Value = false;
        IsFieldUIVisible = Latest(FlagStreams.All(battleField.Visual.ShowFieldUI, IsFieldUIVisibleForSelf));
        IsOtherSelf.Value = response.CreateType == EnemyCreateType.OtherSelf;
        // The parts read IsFieldUIVisible and CurrentPartGroup while they are built, so those come
        // first. UpdateCore loops over Parts, so it comes after.
        Parts = [.. (response.Parts ?? []).Select(part => Own(new EnemyPart(this, part)))];
        situation.Value = IsDead ? BattleMemberSituation.Dead : BattleMemberSituation.Alive;
        UpdateCore(response.Parameter);

        // A revival without a presentation has no event to end it.
        On(IsDeadAsObservable().Where(isDead => !isDead && situation.Value >= BattleMemberSituation.Dying), _ => situation.Value = BattleMemberSituation.Alive);
        // A missing id gives no conditions, and a lookup yields an empty group for an unknown one.
        // Each condition gets its own watch.
        foreach (var condition in response.MessageConditionId is { } id ? EnemyMessageConditionMasterCache.ByMessageConditionId[id] : [])
        {
            Run(ShowMessageWhenParameterDown(condition));
        }
    }

    public EnemyMasterResponse Master { get; }

    public int EnemyId => Master.EnemyId;

    public override int VoiceId => Master.VoiceId;

    public Elements Element { get; }

    public EnemyType EnemyType { get; }

    public EnemySize Size { get; }

    public EnemyGrade Grade { get; }

    public EnemyTrait Traits => category.Traits;

    public bool HasDanceMotion => category.HasDanceMotion;

    public EnemyEntranceType EnemyEntranceType { get; }

    public EnemyDestructionType EnemyDestructionType { get; }

    public bool IsLastWave { get; }

    public override bool IsInAppearing { get; }

    /// <summary>It has dropped its chests before.</summary>
    public bool IsEverOnceDeadWhenGenerated { get; }

    /// <summary>The chests that are yet to be shown falling.</summary>
    public QuestBattleRewardBoxType[] DropBoxTypes { get; private set; } = [];

    /// <summary>How many players had a hand in its fall.</summary>
    public int DeadChainCount { get; private set; }

    public IReadOnlyReactiveProperty<BattleMemberSituation> Situation => situation;

    public EnemyPart[] Parts { get; }

    /// <summary>One bit for each group of parts that is in play.</summary>
    public IReadOnlyReactiveProperty<int> CurrentPartGroup => currentPartGroup;

    /// <summary>The part that the tutorial points at; -1 means all.</summary>
    public ReactiveProperty<int?> HighlightedPartId { get; } = new((int?)null);

    public ReactiveProperty<bool> IsSkillCountSkillNameVisible { get; } = new(false);

    public IReadOnlyReactiveProperty<BattleMessage?> EnemyMessage => enemyMessage;

    public IEnemyBattleParameters EnemyBattleParameters { get; }

    public override ResistInfo ResistInfo { get; }

    public override IReadOnlyReactiveProperty<bool> IsFieldUIVisible { get; }

    public float WorldOffsetX => category.WorldOffsetX / Scale;

    public float WorldOffsetY => category.WorldOffsetY / Scale;

    public float UIOffsetX => category.UIOffsetX / Scale;

    public float UIOffsetY => category.UIOffsetY / Scale;

    public float MessageOffsetX => category.MessageOffsetX / Scale;

    public float MessageOffsetY => category.MessageOffsetY / Scale;

    public float SkillNameOffsetX => category.SkillNameOffsetX / Scale;

    public float SkillNameOffsetY => category.SkillNameOffsetY / Scale;

    public override StatusEffectFeatureType[] WeakMotionStatusEffectFeatures => [.. base.WeakMotionStatusEffectFeatures, StatusEffectFeatureType.Sleep];

    /// <summary>Applies a frame's record, unless a newer one has been applied.</summary>
    public void Update(EnemyBattleMemberParameterResponse response, long tick)
    {
        // An equal tick is dropped too: after 7, both 6 and 7 are ignored and 8 is applied.
        if (tick > lastAppliedTick)
        {
            lastAppliedTick = tick;
            UpdateCore(response);
        }
    }

    /// <summary>
    /// Takes the record whatever its tick and forgets the last one, so that the next Update gets in
    /// with any tick from 0 up.
    /// </summary>
    public void ForceUpdate(EnemyBattleMemberParameterResponse response)
    {
        lastAppliedTick = -1;
        UpdateCore(response);
    }

    public void UpdateCore(EnemyBattleMemberParameterResponse response)
    {
        // An enemy that had died before it was built gives no chests again. Drops and chain count
        // tell nobody when they change, so they are set before the reactive part group, whose
        // listeners then read figures of the same record.
        DropBoxTypes = IsEverOnceDeadWhenGenerated
            ? []
            : Array.ConvertAll(response.DropItems ?? [], static item => TreasureBoxConverter.ConvertRewardBox(item.ObjectCategory, item.ObjectId));
        DeadChainCount = response.DeadChainCount;
        Update(response.BattleMemberParameterResponse, isFirstUpdate: false);
        currentPartGroup.Value = response.CurrentPartGroup;
        foreach (var part in Parts)
        {
            // PartId is the key into these lists, so those that are read need an entry for each
            // part. The tutorial and the editor pass skill id 0, which the part's name stream
            // skips.
            part.Update(
                response.CurrentSkillCounts[part.PartId],
                response.CurrentSkillCategories[part.PartId],
                BattleField.IsTutorial || BattleField.IsEditor ? 0 : response.CurrentCommandSkillIds[part.PartId]);
        }
    }

    public void AcquireDrops() => DropBoxTypes = [];

    public void ShowMessage(int messageId) => enemyMessage.Value = new BattleMessage(messageId);

    public override void OnCommandSkillStatusChanged(ExecutableSkillStatusResponse response)
    {
        base.OnCommandSkillStatusChanged(response);
        // Goes by rising Order, and keeps the server's order among equals because OrderBy is
        // stable. The last message stays as the current value.
        foreach (var message in (response.MessageIds ?? []).Select(static id => new BattleMessage(id)).OrderBy(static message => message.Order))
        {
            enemyMessage.Value = message;
        }
    }

    public override void ExecuteModeSkill(ModeSkillExecutionResponse response) =>
        throw new InvalidOperationException($"Enemy cannnot execute ModeSkill. MemberId={Id}, Name={Name}");

    /// <summary>
    /// A dying action and the death itself share one stage, so passing from one to the other
    /// changes nothing for listeners.
    /// </summary>
    protected override void OnEventStarting(BattleMemberEventType eventType) => situation.Value = eventType switch
    {
        BattleMemberEventType.Dead or BattleMemberEventType.DyingAction => BattleMemberSituation.Dying,
        BattleMemberEventType.Resurrect => BattleMemberSituation.Resurrecting,
        _ => situation.Value,
    };

    /// <summary>
    /// The end of DyingAction is left out on purpose of the stage: the enemy stays Dying until its
    /// Dead event ends.
    /// </summary>
    protected override void OnEventCompleted(BattleMemberEventType eventType) => situation.Value = eventType switch
    {
        BattleMemberEventType.Dead => BattleMemberSituation.Dead,
        BattleMemberEventType.Resurrect => BattleMemberSituation.Alive,
        _ => situation.Value,
    };

    /// <summary>
    /// Speaks once, when the rate is first at or below the threshold: a value of 5000 makes 0.5, so
    /// 0.6 is passed over and 0.5 speaks. Take(1) then ends the watch, so healing and falling again
    /// says nothing. Other condition types give an empty stream.
    /// </summary>
    private IObservable<float> ShowMessageWhenParameterDown(EnemyMessageConditionMasterResponse condition) => (condition.MessageConditionType switch
    {
        MessageConditionType.HpAtOrBelowPercent => HpRate,
        MessageConditionType.MpAtOrBelowPercent => MpRate,
        _ => Observable.Empty<float>(),
    }).Where(rate => rate <= condition.MessageConditionValue / Scale).Take(1).Do(_ => ShowMessage(condition.MessageId));
}

/// <summary>When the enemies of the running battle say what.</summary>
public static class EnemyMessageConditionMasterCache
{
    public static ILookup<int, EnemyMessageConditionMasterResponse> ByMessageConditionId { get; private set; } = Group([]);

    /// <summary>
    /// Replaces the whole set, and null empties it. Enemies read the lookup only while they are
    /// built, so a later call does not reach existing ones.
    /// </summary>
    public static void RegisterCache(EnemyMessageConditionMasterResponse[]? sources) => ByMessageConditionId = Group(sources ?? []);

    private static ILookup<int, EnemyMessageConditionMasterResponse> Group(EnemyMessageConditionMasterResponse[] sources) =>
        sources.ToLookup(static condition => condition.MessageConditionId);
}

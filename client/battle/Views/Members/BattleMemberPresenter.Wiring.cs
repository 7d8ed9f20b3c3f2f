/*
 * Ties a battle member's model to its view: state changes alter the figure, battle events play
 * shows, and touches pick a target or open information. Take stores the member and the field
 * before the figure is built; Begin runs once figure and sounds are ready, and calls
 * InitializeCore to make the subscriptions. These end with LifetimeDisposables, except the one for
 * lag, which is registered with the member. Shows go to the event broker as observables, so one
 * that doesn't complete holds up whoever waits for it.
 */
using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Quest;

namespace Solvane.Quorin.Areas.Battle.Presenters;

// What the view follows of its member, and what a touch of it means.
public abstract partial class BattleMemberPresenter
{
    /// <summary>A figure's bones come to rest only after its first frames.</summary>
    private const int SettlingFrames = 30;

    /// <summary>
    /// The least time that a dying show takes, because WhenAll joins it to the figure's own show:
    /// one of 0.5 seconds still lasts 1.8, one of 3 seconds lasts 3.
    /// </summary>
    private const float DyingSeconds = 1.8f;
    private const float ReadingSeconds = 4;

    /// <summary>
    /// Changes only with a command that has a main feature; other commands leave the earlier
    /// category standing.
    /// </summary>
    private CommandSkillCategory lastCommandSkillCategory;

    public static TargetLineColor TargetLineColorByCommandSkillCategory(CommandSkillCategory category) => category switch
    {
        CommandSkillCategory.Support => TargetLineColor.Yellow,
        CommandSkillCategory.Weakening => TargetLineColor.Blue,
        CommandSkillCategory.Heal => TargetLineColor.Green,
        _ => TargetLineColor.Red,
    };

    /// <summary>
    /// Both figures must be built already. In a prohibition period the line is dropped, not put
    /// off, and a field without an emitter draws none.
    /// </summary>
    public void ShowTargetLine(IBattleMemberPresenter target, TargetLineColor colorType)
    {
        if (TargetLineEffectEmitter.IsProhibitionPeriod)
        {
            logger.Log("ShowTargetLine: TargetLineEffectEmitter.IsProhibitionPeriod");
            return;
        }

        FieldPresenter.GetTargetLineEmitter()?.ResetAndStart(Id, Actor, target.Id, target.Actor!, colorType);
    }

    protected virtual void InitializeCore(int sortingOrder, IBattleFieldPresenter fieldPresenter)
    {
        // Both orders start equal, since SetDrawOrder takes a difference between them to mean that
        // a show has lifted the figure.
        Actor.SortingOrder = OriginalSortingOrder = sortingOrder;
        Actor.Positions.CacheInitialPositions();
        ObserveTouches();
        // The scene object is active only while the member is visible and not yet gone; a change
        // of either value decides anew.
        GetIsActorVisible().CombineLatest(Member.AlreadyCompleteDead, static (isVisible, isGone) => isVisible && !isGone)
            .Subscribe(isShown => Actor.SkeletonRenderer.SceneObject.SetActive(isShown)).AddTo(LifetimeDisposables);
        // A member who is already quite dead when the view begins gets the look of the dead at
        // once, without the show of the Dead event.
        if (Member.DeadStatus.Value.Dead.IsCompleteDead())
        {
            ShowDeadImmediate();
        }

        ObserveEvents();
        Member.OnActivity().Subscribe(ShowActivity).AddTo(LifetimeDisposables);
        ObserveVisualEffects();
        InitializeUniqueEffect();
        Member.HasWaitingSkill.Subscribe(isWaiting => Actor.BattleAction?.IsWaitingSkill = isWaiting).AddTo(LifetimeDisposables);
        Member.StatusEffect.HasBadStatusEffect.Subscribe(isUnwell => Actor.BattleAction?.IsBadStatus = isUnwell).AddTo(LifetimeDisposables);
        Member.OnCommandExecuted().Subscribe(OnCommandExecuted).AddTo(LifetimeDisposables);
        ObserveAura();
        ObserveTints();
        ObserveDeathSentence();
        if (Member.BattleField.IsTutorial)
        {
            ObserveHighlights();
        }
    }

    /// <summary>
    /// The range is mirrored about zero for the other side: X 10 with width 30 covers 10 to 40, so
    /// X becomes -40 and it covers -40 to -10.
    /// </summary>
    private protected void Take(BattleMember member, IBattleFieldPresenter fieldPresenter)
    {
        (Member, FieldPresenter) = (member, fieldPresenter);
        var range = GetImageNumberRange();
        imageNumberRandomizer = new(member.IsFriendlyMember ? range : range with { X = -(range.X + range.Width) }, Vector2.Zero);
    }

    private protected void Begin(int sortingOrder)
    {
        AdjustMemberRootPosition();
        InitializeCore(sortingOrder, FieldPresenter);
        Actor.Skeleton.SetToSetupPose();
        UpdateActorSlotVisibility();
        // Heavy lag makes the member refresh its display, and ObserveTouches answers a refresh by
        // closing information that no finger holds open.
        if (FieldPresenter.GetLagDetector() is { } lags)
        {
            Member.RegisterLifetimeDisposable(lags.OnHeavyLagDetected.Subscribe(_ => Member.InvokeOnRefreshDisplay()));
        }

        // Each of these frames overwrites the cached positions, so the last one stands. The figure
        // is fetched anew every time because it may be destroyed meanwhile.
        Observable.EveryLateUpdate().Take(SettlingFrames).Subscribe(_ =>
        {
            if (GetActor().Alive() is { } figure)
            {
                figure.Skeleton.UpdateWorldTransform();
                figure.Positions.CacheInitialPositions();
            }
        }).AddTo(LifetimeDisposables);
    }

    /// <summary>The battle waits for these shows.</summary>
    private void ObserveEvents()
    {
        // The figure is first put back on its feet, so that the fall starts from a visible figure.
        // Without the common show the event is answered at once.
        Listen(BattleMemberEventType.Dead, () => Member.ShowCommonDeadAction ? From(ShowResurrectImmediate, ShowDeadAsync) : Observable.ReturnUnit());
        Listen(BattleMemberEventType.Resurrect, () => From(ShowDeadImmediate, ShowResurrectAsync));
        // Whether the battle is decided is asked when the event comes, not when the view is wired;
        // a decided battle skips the show.
        Listen(BattleMemberEventType.DyingAction, () => IsBattleDecided()
            ? Observable.ReturnUnit()
            : From(ShowDyingActionImmediate, () => Observable.WhenAll(Observable.Timer(DyingSeconds).ToUnit(), ShowDyingActionAsync())));
        Listen(BattleMemberEventType.InModeInvocation, ShowInModeInvocationAsync);

        // A view that goes in the middle of a show must not keep the battle waiting.
        void Listen(BattleMemberEventType type, Func<IObservable<Unit>> show) =>
            Member.EventBroker.Register(type, _ => show().TakeUntilDestroyed(this).DefaultIfEmpty()).AddTo(LifetimeDisposables);

        // The starting look is set as soon as the event is handled, before anybody subscribes to
        // the show.
        static IObservable<Unit> From(Action start, Func<IObservable<Unit>> show)
        {
            start();
            return show();
        }
    }

    /// <summary>
    /// TrueForAll is true for an empty list, so the count keeps a battle without bosses from
    /// passing as won. With two bosses, one of them fallen, the battle is still open.
    /// </summary>
    private bool IsBattleDecided()
    {
        var field = Member.BattleField;
        var bosses = field.AllMembers().OfType<Enemy>().Where(static enemy => !enemy.IsFriendlyMember && enemy.EnemyType.IsBoss()).ToList();
        return field.IsClearOrGameOver.Value || (bosses.Count > 0 && bosses.TrueForAll(static boss => boss.DeadStatus.Value.Dead.IsCompleteDead()));
    }

    /// <summary>A tap aims at the member; holding it shows what it resists until the finger goes. After a click of the right mouse button, there is time to read.</summary>
    private void ObserveTouches()
    {
        // Holds one timer at most: giving it a new one cancels the last, so a second right click
        // starts the reading time again.
        var reading = new SerialDisposable().AddTo(LifetimeDisposables);
        var aims = new ClickRun();

        // The figure of an enemy may stand apart from its view.
        var triggers = Array.ConvertAll([SceneObject, Actor.SceneObject], static part => part.GetOrAddComponent<ObservableLongPointerDownTrigger>()).Distinct().ToList();
        // The order of the cases matters: a right button leaves the information open for a while,
        // a release that closes information must not also aim, and only what remains can be a tap.
        triggers.Select(static trigger => trigger.OnPointerUpAsObservable()).Merge().Subscribe(press =>
        {
            if (press.Button == PointerButton.Right)
            {
                reading.Disposable = Observable.Timer(ReadingSeconds).Subscribe(_ => ShowInfo(false));
            }
            else if (Member.ResistInfo.Visible.Value)
            {
                ShowInfo(false);
            }
            else if (!aims.TakeOtherHalf())
            {
                Member.BattleField.CurrentPlayer?.ToggleOrSetTarget(Member);
            }
        }).AddTo(LifetimeDisposables);

        // Another finger keeps what it shows.
        triggers.Select(static trigger => trigger.OnLongPointerDownAsObservable()).Merge()
            .Where(_ => !Member.BattleField.IsTutorial && (Input.Touches.Length <= 1 || !Member.BattleField.AllMembers().Any(static other => other.ResistInfo.Visible.Value)))
            .Subscribe(_ =>
            {
                // A timer left from a right click would close the new information too early:
                // released at 0 seconds and held again at 3, it would vanish at 4.
                reading.Disposable = null;
                // Everybody's information is closed first, so that this member's is the only one
                // left open.
                foreach (var other in Member.BattleField.AllMembers())
                {
                    other.ResistInfo.Visible.Value = other.SimpleDeckInfoVisible.Value = false;
                }

                ShowInfo(true);
            }).AddTo(LifetimeDisposables);

        // The lifting of the finger may have been lost while the picture stood still.
        Member.OnRefreshDisplay.Where(static _ => Input.Touches.IsEmpty).Subscribe(_ => ShowInfo(false)).AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// Closing hides both panels. Opening adds the deck only for a friend who has one and isn't the
    /// current player's own member; with no current player the Id comparison passes.
    /// </summary>
    private void ShowInfo(bool isShown)
    {
        Member.ResistInfo.Visible.Value = isShown;
        Member.SimpleDeckInfoVisible.Value =
            isShown && Member is { SimpleDeckInfo: not null, IsFriendlyMember: true } && Id != Member.BattleField.CurrentPlayer?.CurrentMemberId;
    }

    private void OnCommandExecuted(CommandSkillExecutionArgs execution)
    {
        var (response, skill) = (execution.ExecutionResponse, execution.Command);
        // The moment of the first number on the timeline, or zero when it shows none.
        var impact = execution.Timeline.Items.FirstOrDefault(static item => item.TimelineType == TimelineType.NumberDisplay)?.StartTime ?? TimeSpan.Zero;
        // An execution without a positive id is not recorded. Others are kept if they are special
        // effects or their number comes later than zero.
        if (response.ExecutionId > 0 && (skill.IsSpecialEffect || impact > TimeSpan.Zero))
        {
            Member.BattleField.ExecutionOffsetHistory.Add(Member.BattleField, response.ExecutionId, impact, skill.IsSpecialEffect);
        }

        var features = response.Features.Where(static feature => feature.IsMainFeature).ToList();
        // The offset above is recorded even for a command without a main feature; flashing,
        // category and lines are not touched by it.
        if (features.Count == 0)
        {
            return;
        }

        if (Member is Enemy)
        {
            Member.StatusEffect.BeginFlashing();
        }

        lastCommandSkillCategory = skill.Category;
        // Several activities on one target ask for one line: ids 7, 7 and 9 give two. The member
        // itself and ids without a view are passed over.
        foreach (var id in features.SelectMany(static feature => feature.MemberActivities).Select(static activity => activity.MemberId).Distinct())
        {
            if (id != Id && FieldPresenter.Find(id) is { } target)
            {
                ShowTargetLine(target, TargetLineColorByCommandSkillCategory(skill.Category));
            }
        }
    }
}

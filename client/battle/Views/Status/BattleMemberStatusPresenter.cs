/*
 * Binds a battle member's live state to its status panel: name, wait gauge, effect rows, targeting
 * marks and the tint of the HP and MP gauges. A subclass supplies the gauges through HpGauge and
 * MpGauge; Initialize reads both, so they must be ready before it runs. The subscriptions made
 * here end with LifetimeDisposables. In a tutorial battle, Initialize also ties some parts to
 * highlight flags. Locate works apart from this and only shifts the panel, given the place of its
 * parent.
 */
using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Skill;
using Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>A member's name, gauges and status effects, and who aims at it.</summary>
public abstract class BattleMemberStatusPresenter<TMember> : SolvanePresenterBase<TMember>
    where TMember : BattleMember
{
    /// <summary>Room for the icons on both sides of the gauge.</summary>
    private const float IconRoom = 44;

    /// <summary>The lamps below the gauge stay clear of the command panel.</summary>
    private const float LowestPlace = -194;

    [Stored]
    private Text _battleMemberName = null!;

    [Stored]
    private WaitGaugeRawImage _waitGauge = null!;

    [Stored]
    private StatusEffectsPresenter _positiveStatusEffects = null!;

    [Stored]
    private StatusEffectsPresenter _negativeStatusEffects = null!;

    [Stored]
    private StunBarrirStatusEffectsPresenter _stunBarrirStatusEffects = null!;

    /// <summary>Shown while the member could stun.</summary>
    [Stored]
    private Image _stunIcon = null!;

    [Stored]
    private PlayerTargetedIconPresenter _targetingIcons = null!;

    public RectTransform RectTransform => (RectTransform)Transform;

    protected abstract HorizontalGauge HpGauge { get; }

    /// <summary>
    /// Null stands for a member without an MP gauge, and Initialize then makes no tint for it.
    /// </summary>
    protected virtual HorizontalGauge? MpGauge => null;

    public override void Initialize(TMember member, SceneSharedParameters sceneShared)
    {
        var status = member.StatusEffect;
        _positiveStatusEffects.Initialize(status.PositiveStatusEffects, sceneShared);
        _negativeStatusEffects.Initialize(status.NegativeStatusEffects, sceneShared);
        _stunBarrirStatusEffects.Initialize(status.StunBarrierStatusEffect, sceneShared);
        CloseUpRows(status);
        _targetingIcons.Initialize(member.TargetedEnemies, sceneShared);
        _battleMemberName.text = member.Name;
        member.EnableStunSkill.SubscribeToShow(_stunIcon).AddTo(LifetimeDisposables);
        GaugeTint.ForHp(HpGauge, member).AddTo(LifetimeDisposables);
        if (MpGauge is { } mpGauge)
        {
            GaugeTint.ForMp(mpGauge, member).AddTo(LifetimeDisposables);
        }

        // Switch drops the countdown of the former skill as soon as another comes, so two
        // countdowns never write to the gauge at once.
        member.WaitingSkill.Select(ShowWait).Switch().Subscribe(_waitGauge.SetRemaining).AddTo(LifetimeDisposables);
        if (member.BattleField.IsTutorial)
        {
            Highlight(member, _waitGauge, member.IsWaitBarHighlighted, TutorialQuestEventMarkerTargetDetailCategory.waitBar);
            Highlight(member, _positiveStatusEffects, member.IsPositiveStatusEffectIconHighlighted, TutorialQuestEventMarkerTargetDetailCategory.statusEffects);
            Highlight(member, _targetingIcons, member.IsTargetIconHighlighted, TutorialQuestEventMarkerTargetDetailCategory.targetIcon);
            // The first value is skipped, so the gauge keeps its visibility until the flag changes
            // afterwards.
            member.IsHideHp.Skip(1).Subscribe(isHidden => HpGauge.Show(!isHidden)).AddTo(LifetimeDisposables);
        }
    }

    /// <summary>Steps away from the edge of the field if the member stands near it.</summary>
    /// <param name="origin">Where on the canvas the panel's parent is.</param>
    public void Locate(Vector2 origin)
    {
        // KeepInside and LowestPlace work in canvas coordinates, so the origin is added first and
        // taken off again at the end. With an origin Y of -100 and a kept Y of -230, the place is
        // raised to -194 and the anchored Y becomes -94.
        var place = FieldUIPlaces.KeepInside(origin + RectTransform.AnchoredPosition, RectTransform.Size + new Vector2(IconRoom, 0));
        RectTransform.AnchoredPosition = place with { Y = Math.Max(place.Y, LowestPlace) } - origin;
    }

    /// <summary>While there are no good effects, the bad ones take their row.</summary>
    private void CloseUpRows(MemberStatusEffect status)
    {
        var row = (RectTransform)_negativeStatusEffects.Transform;
        // Both places are read once, before the subscription moves the row. Read inside it, the
        // second place could already be the first one, and the row would never return.
        var (first, second) = (((RectTransform)_positiveStatusEffects.Transform).AnchoredPosition, row.AnchoredPosition);
        // Passing true also reports the present count, so the row is right from the start and not
        // only after the first change.
        status.PositiveStatusEffects.ObserveCountChanged(true).Subscribe(count => row.AnchoredPosition = count == 0 ? first : second).AddTo(LifetimeDisposables);
    }

    private IObservable<int> ShowWait(CommandSkill? skill)
    {
        // Without a skill or a wait the gauge is set to 0, and the empty stream below then leaves
        // it alone.
        _waitGauge.SetWait((int)(skill?.Wait?.Duration ?? 0), skill?.Category ?? CommandSkillCategory.None);
        return skill?.Wait?.OnRemainSecondsChanged() ?? Observable.Empty<int>();
    }

    private void Highlight(TMember member, Component part, IObservable<bool> isHighlighted, TutorialQuestEventMarkerTargetDetailCategory category)
    {
        var blink = TutorialBattleObjectBlinkAnimation.ForGraphicsOf(part.SceneObject).AddTo(LifetimeDisposables);
        // Skips the value that comes first, so a part neither blinks nor reports to the field
        // until its flag changes. From then on the field's highlight and the blinking switch
        // together.
        isHighlighted.Skip(1).Subscribe(isOn =>
        {
            member.BattleField.HighlightUi(part.SceneObject, isOn, category);
            blink.Enabled.Value = isOn;
        }).AddTo(LifetimeDisposables);
    }
}

/*
 * Keeps a member's gauges and skill banners at its place on the field canvas. Locate comes first
 * and works out the positions; Initialize then places the status and subscribes to the member's
 * streams. Commands and activities share one banner through ShowCommandSkillName, while support
 * skills use pooled visuals. In a tutorial the whole object also moves to another canvas while its
 * member is highlighted.
 */
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Skill;
using Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;
using Solvane.Share.HubResponses.Battle;
using Solvane.Tools;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>What stands with a member on the field: its gauges, and banners with the names of its skills.</summary>
public abstract class BattleMemberFieldUIPresenter<TMember> : SolvanePresenterBase<TMember>
    where TMember : BattleMember
{
    private const float FadeSeconds = 0.15f;
    private const float HoldSeconds = 1;

    /// <summary>
    /// Holds the running fade of the banner. Assigning a new one disposes of the old, so two fades
    /// never write the alpha together.
    /// </summary>
    private readonly SerialDisposable bannerShow = new();
    /// <summary>
    /// In the coordinates of the canvas, not relative to this object; ShowCommandSkillName converts
    /// it.
    /// </summary>
    private Vector2 bannerPlace;

    [Stored]
    private SkillNameBanner _commandSkillName = null!;

    [Stored]
    private Transform _fireSupportSkillRoot = null!;

    public RectTransform RectTransform => (RectTransform)Transform;

    public IBattleFieldPresenter FieldPresenter { get; private set; } = null!;

    public abstract BattleMemberStatusPresenter<TMember> Status { get; }

    protected BattleMemberPresenter<TMember> MemberView { get; private set; } = null!;

    /// <summary>Takes the member's place. It comes before <see cref="Initialize"/>.</summary>
    public void Locate(BattleMemberPresenter<TMember> memberView, IBattleFieldPresenter fieldPresenter)
    {
        (MemberView, FieldPresenter) = (memberView, fieldPresenter);
        RectTransform.AnchoredPosition = fieldPresenter.ConvertWorldPositionForFieldUICanvas(memberView.UIReferencePosition);

        // Names stand on the side towards the middle of the field.
        var inwards = memberView.Member.IsFriendlyMember ? -1 : 1;
        // Math.Abs drops the template's sign, so calling Locate again does not flip the side back.
        _fireSupportSkillRoot.PositionLocal(x: Math.Abs(_fireSupportSkillRoot.LocalPosition.X) * inwards);
        // The template is laid out for friends: for them the factor is 1, and for the others -1
        // mirrors the offset. A place from LocateSkillName is used as it is.
        bannerPlace = LocateSkillName(memberView) ?? RectTransform.AnchoredPosition + (_commandSkillName.RectTransform.AnchoredPosition * new Vector2(-inwards, 1));
    }

    public override void Initialize(TMember member, SceneSharedParameters sceneShared)
    {
        Status.Initialize(member, sceneShared);
        // Reads the position that Locate has set, which is why Locate has to come first.
        Status.Locate(RectTransform.AnchoredPosition);
        bannerShow.AddTo(LifetimeDisposables);
        _commandSkillName.Show(false);
        // All three must agree, so a force-hidden member loses its gauges even while they are
        // wanted.
        Observable.CombineLatest(member.IsFieldUIVisible, member.IsVisible, member.IsForceHidden, static (isWanted, isVisible, isHidden) => isWanted && isVisible && !isHidden)
            .Subscribe(SceneObject.SetActive).AddTo(LifetimeDisposables);
        member.OnCommandExecuted().Select(static execution => execution.Command).Where(static skill => !skill.IsSpecialEffect)
            .Subscribe(skill => ShowCommandSkillName(skill.NameFormatted, skill.Category, false, skill.SkillNameDelay)).AddTo(LifetimeDisposables);
        member.OnActivity().Subscribe(ShowActivity).AddTo(LifetimeDisposables);
        // Tied to the member's lifetime and not to this presenter's, so the object goes when the
        // member does. Alive covers the case that it has been destroyed before.
        member.RegisterLifetimeDisposable(Disposable.Create(() => Destroy(this.Alive()?.SceneObject)));
        // An empty list is filtered out, so no visual is taken from the pool for nothing.
        member.OnSupportSkillExecuted.Where(static skills => skills.Any()).SelectMany(skills => ShowSupportSkillsAsync(member, skills)).Subscribe().AddTo(LifetimeDisposables);
        if (member.BattleField.IsTutorial)
        {
            var blink = TutorialBattleObjectBlinkAnimation.ForGraphicsOf(SceneObject).AddTo(LifetimeDisposables);
            // The state at the time of subscribing is skipped; the object changes its canvas only
            // on later changes.
            member.IsModelHighlighted.Skip(1).Select(static highlight => highlight.Item1).Subscribe(isHighlighted =>
            {
                // Falls back to the field's own canvas both when the highlight ends and when there
                // is no highlight manager.
                MoveTo((isHighlighted ? (member.BattleField as IHighlightingField)?.HighlightManager?.FieldUICanvas : null) ?? FieldPresenter.GetFieldUICanvas());
                blink.Enabled.Value = isHighlighted;
            }).AddTo(LifetimeDisposables);
        }
    }

    /// <summary>Takes the place of the banner that is there or about to come.</summary>
    /// <param name="noAnimation">Shows it at once, and lets it stay.</param>
    /// <param name="skillNameDelay">In milliseconds.</param>
    public void ShowCommandSkillName(string commandSkillName, CommandSkillCategory skillCategory, bool noAnimation, int skillNameDelay)
    {
        var (banner, group) = (_commandSkillName, _commandSkillName.GetComponent<CanvasGroup>()!);
        // Lies in the future while there is a delay: with 500 ms the elapsed time starts at -0.5
        // s, and the alpha does not rise above 0 until the delay is over.
        var start = Time.Now + (skillNameDelay / 1000.0);
        banner.ShowCommandSkillName(commandSkillName, skillCategory);
        // The banner is kept inside in canvas coordinates, and this object's own position is then
        // subtracted because the banner is placed relative to it.
        banner.RectTransform.AnchoredPosition = FieldUIPlaces.KeepInside(bannerPlace, banner.RectTransform.Size) - RectTransform.AnchoredPosition;
        group.Alpha = noAnimation ? 1 : 0;
        // The show lasts 1.3 s: the alpha is 0.5 at 0.075 s, reaches 1 at 0.15 s and falls below 1
        // after 1.15 s. Without animation, null stops an earlier fade, which would otherwise go on
        // changing the alpha and hide the banner at its end.
        bannerShow.Disposable = noAnimation ? null : Observable.EveryUpdate()
            .Select(_ => (float)(Time.Now - start))
            .TakeWhile(static seconds => seconds < HoldSeconds + (2 * FadeSeconds))
            .Subscribe(seconds => group.Alpha = Math.Min(seconds, HoldSeconds + (2 * FadeSeconds) - seconds) / FadeSeconds, () => banner.Show(false));
    }

    public void ShowActivity(BattleActivityResponse activity)
    {
        // Some types bring their text in Param. Other types yield an empty text, and an empty or
        // null text leaves the current banner alone.
        var (text, category) = activity.Type switch
        {
            BattleActivityType.Resurrection => ("復活", CommandSkillCategory.Heal),
            BattleActivityType.AutoResurrection => ("不死之身發動", CommandSkillCategory.Heal),
            BattleActivityType.ResurrectionIgnoreEffect or BattleActivityType.AvoidInstantDeath => (activity.Param, CommandSkillCategory.Heal),
            BattleActivityType.PoisonDeath => (activity.Param, CommandSkillCategory.Weakening),
            _ => ("", CommandSkillCategory.None),
        };
        if (!string.IsNullOrEmpty(text))
        {
            ShowCommandSkillName(text, category, false, 0);
        }
    }

    /// <summary>Where on the canvas the banner stands; none is where the template has it.</summary>
    protected virtual Vector2? LocateSkillName(BattleMemberPresenter<TMember> memberView) => null;

    private void MoveTo(Canvas canvas)
    {
        // With false the local placement is kept, so the object takes the same place relative to
        // the new canvas.
        Transform.SetParent(canvas.Transform, false);
        // As the first sibling it is drawn behind the canvas's other children.
        Transform.SetAsFirstSibling();
        QuorinUtility.SetLayer(canvas.SceneObject, SceneObject, true);
    }

    private IObservable<Unit> ShowSupportSkillsAsync(TMember member, IEnumerable<BattleSupportSkill> skills)
    {
        var visual = member.BattleField.Visual;
        return visual.GetFireSupportSkills().SelectMany(batch =>
        {
            batch.Value.Transform.SetParent(_fireSupportSkillRoot, false);
            batch.Value.SceneObject.SetActive(true);
            batch.Value.Initialize(new([.. skills.Select(static skill => new FireSupportSkillsPresenterArgItemArg(skill.Name, skill.EffectColor))], visual.GetFireSupportSkillItem));
            // The visual goes back to the pool only after it reports that it has finished, and
            // Take(1) makes sure that it is returned once.
            return batch.Value.AllFinished.Take(1).Do(_ => batch.ReturnToPool());
        });
    }
}

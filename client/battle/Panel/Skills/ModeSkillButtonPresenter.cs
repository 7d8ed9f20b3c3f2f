using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Skill;
using Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;
using Solvane.Quorin.Data.Skill;
using Solvane.Quorin.Features.Loading;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>The round button that spends the TP for the mode, and shows how long that lasts.</summary>
public sealed class ModeSkillButtonPresenter : SolvanePresenterBase<CurrentPlayer>
{
    [Stored]
    private ReserveNumber _reserveNumber = null!;

    [Stored]
    private RecastMask _maskAndLight = null!;

    /// <summary>Knows the triggers "InMode", "Standby", "Ready" and "Reset".</summary>
    [Stored]
    private Animator _modeSkillEffect = null!;

    [Stored]
    private MatchlessGauge _matchlessGauge = null!;

    [Stored]
    private DynamicImage _icon = null!;

    /// <summary>Goes while the player is in the mode.</summary>
    [Stored]
    private Image _textImage = null!;

    [Stored]
    private Text _nameText = null!;

    /// <summary>Darkens the button while the mode is queued, and as long as it lasts.</summary>
    [Stored]
    private Image _maskBlack = null!;

    /// <summary>Shown while the queued mode waits for the TP.</summary>
    [Stored]
    private SceneObject _costEffect = null!;

    [Stored]
    public Button Button { get; private set; } = null!;

    public override void Initialize(CurrentPlayer player, SceneSharedParameters sceneShared)
    {
        var field = player.BattleField;
        var bindings = new CompositeDisposable().AddTo(LifetimeDisposables);
        player.ModeSkill.Subscribe(skill =>
        {
            bindings.Clear();
            this.ShowInPlace(skill is not null);
            if (skill is not null)
            {
                Follow(skill, bindings);
            }
        }).AddTo(LifetimeDisposables);
        Button.OnClickAsObservable().Where(_ => sceneShared.CanUserInput.Value && field.CanSkillReserve.Value)
            .Subscribe(_ => player.ModeSkill.Value?.PrepareOrReserve(player)).AddTo(LifetimeDisposables);
        _matchlessGauge.Follow(player.GetInModeRemainSeconds(), field.InteractiveTimeCounter).AddTo(LifetimeDisposables);
        player.ModeSkillIsHighlightedForTutorialAsObservable().Subscribe(isHighlighted =>
        {
            if (isHighlighted)
            {
                field.AddHighlight(SceneObject, true, TutorialQuestEventMarkerTargetDetailCategory.mode);
            }
            else
            {
                field.RemoveHighlight(SceneObject, TutorialQuestEventMarkerTargetDetailCategory.mode);
            }
        }).AddTo(LifetimeDisposables);
    }

    private void Follow(ModeSkill skill, CompositeDisposable bindings)
    {
        var (isInMode, isReserved) = (skill.BattleMember.IsInMode, skill.WaitingMode.Select(static mode => mode.IsReserve()));
        if (ModeSkillMasterCache.ByModeSkillId.GetValueOrDefault(skill.ModeSkillId) is { } master)
        {
            _nameText.text = master.Name;
            _icon.Bind(master.Icon.LoadSpriteAsync());
        }

        _reserveNumber.Follow(skill).AddTo(bindings);
        var isTaken = FlagStreams.Any(isInMode, isReserved);
        _maskAndLight.Follow(skill, FlagStreams.Any(skill.IsExecutable, skill.IsHighlighted, isTaken), isReserved).AddTo(bindings);
        isTaken.Subscribe(_maskBlack.SceneObject.SetActive).AddTo(bindings);
        isInMode.Subscribe(isOn => _textImage.SceneObject.SetActive(!isOn)).AddTo(bindings);
        FlagStreams.All(isReserved, skill.HasEnoughPoint.Not()).Subscribe(_costEffect.SetActive).AddTo(bindings);
        Observable.CombineLatest(isInMode, isReserved, skill.IsExecutable, static (lasts, waits, isReady) => lasts ? "InMode" : waits ? "Standby" : isReady ? "Ready" : "Reset")
            .DistinctUntilChanged().Subscribe(trigger => _modeSkillEffect.SetTrigger(trigger)).AddTo(bindings);
    }
}

/// <summary>The ring around the mode's button, which runs down with the mode.</summary>
[RequiresComponent(typeof(Image))]
public sealed class MatchlessGauge : ScriptComponent
{
    /// <param name="par">The share of the time that is left.</param>
    public void SetGaugeRatio(float par) => GetComponent<Image>()!.FillAmount = par;

    /// <summary>Counts on between the server's reports. Each mode begins with a full ring.</summary>
    public IDisposable Follow(IObservable<int> remainSeconds, Scripts.TimeCounter clock) => remainSeconds
        .Scan((Remain: 0, Full: 0), static (last, remain) => (remain, remain == 0 ? 0 : Math.Max(last.Full, remain)))
        .Select(mode => mode.Remain == 0
            ? Observable.Return(0f)
            : Observable.Using(() => clock.CreateTimeout(mode.Remain), timeout => timeout.Elapsed.Select(_ => timeout.Remain / mode.Full)))
        .Switch().Subscribe(SetGaugeRatio);
}

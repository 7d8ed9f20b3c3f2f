using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Skill;
using Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>The button of a skill. A tap uses or queues it, a hold shows what it does; what either means is up to the skill.</summary>
public sealed partial class CommandSkillButtonPresenter : SolvanePresenterBase<CommandSkillButtonPresenterArgs>
{
    /// <summary>For so long after the skill has acted, its flash isn't cut short.</summary>
    private const float ActuationSeconds = 1;

    [Stored]
    private ObservableLongPointerDownTrigger _execButton = null!;

    [Stored]
    private DynamicImage _background = null!;

    [Stored]
    private Image _frame = null!;

    [Stored]
    private Sprite _normalFrame = null!;

    [Stored]
    private Sprite _spectacleFrame = null!;

    [Stored]
    private CommandSkillButtonSpriteSelector _spriteSelector = null!;

    /// <summary>All that an empty button lacks.</summary>
    [Stored]
    private SceneObject _details = null!;

    [Stored]
    private Text _nameText = null!;

    [Stored]
    private Image _element = null!;

    [Stored]
    private ElementIconSpriteSelector _elementAtlas = null!;

    [Stored]
    private Image _skillCategory = null!;

    [Stored]
    private SkillThumnailSkillCategoryIconSpriteSelector _skillCategoryAtlas = null!;

    [Stored]
    private Text _waitText = null!;

    [Stored]
    private Text _costText = null!;

    [Stored]
    private Image _costPanelImage = null!;

    [Stored]
    private Sprite _costMpPanelSprite = null!;

    [Stored]
    private Sprite _costTpPanelSprite = null!;

    [Stored]
    private RecastMask _maskAndLight = null!;

    [Stored]
    private ReserveNumber _reserveNumber = null!;

    /// <summary>Shown until the member uses this skill.</summary>
    [Stored]
    private UIImageNumber _waitingCountdown = null!;

    /// <summary>Knows the triggers "Standby", "Wait", "Actuate" and "Reset".</summary>
    [Stored]
    private Animator _buttonEffect = null!;

    /// <summary>Shown while the queue waits for the points.</summary>
    [Stored]
    private SceneObject _costEffect = null!;

    /// <summary>Says what a queued skill is waiting for.</summary>
    [Stored]
    private Image _bottomTextImage = null!;

    [Stored]
    private Text _bottomText = null!;

    public CommandSkillButtonPresenterArgs Model { get; private set; } = null!;

    public CurrentPlayer CurrentPlayer => Model.CurrentPlayer;

    public CommandSkill CommandSkill => Model.CommandSkill;

    /// <summary>Emptied when the button gets another skill.</summary>
    private CompositeDisposable Bindings => field ??= new CompositeDisposable().AddTo(LifetimeDisposables);

    public override void Initialize(CommandSkillButtonPresenterArgs argument, SceneSharedParameters sceneShared) => ReplaceModel(argument, sceneShared);

    public void ReplaceModel(CommandSkillButtonPresenterArgs argument, SceneSharedParameters sceneShared)
    {
        Bindings.Clear();
        Model = argument;
        var skill = CommandSkill;
        _details.SetActive(_execButton.enabled = !skill.IsEmpty);
        _frame.Sprite = skill.CommandSkillType is CommandSkillType.Normal or CommandSkillType.Job ? _normalFrame : _spectacleFrame;
        _background.Bind(skill.Viewable?.Icon ?? Observable.Return<Sprite?>(_spriteSelector.GetEmptyImage(skill.CommandSkillType)));
        _nameText.text = skill.IsEmpty ? "" : skill.NameFormatted;
        if (skill.IsEmpty)
        {
            return;
        }

        ShowSkill(skill);
        ObserveInput(skill, sceneShared);
        ObserveReadiness(skill);
        ObserveQueue(skill);
        ObserveOverlays(skill);
        (skill as LimitationCommandSkill)?.IsUsable.SubscribeToShow(this).AddTo(Bindings);
        if (CurrentPlayer.BattleField.IsTutorial)
        {
            ObserveTutorial(skill);
        }
    }

    private void ShowSkill(CommandSkill skill)
    {
        _element.Show((_element.Sprite = _elementAtlas.GetSprite(skill.Element)) is not null);
        _skillCategory.Show((_skillCategory.Sprite = _skillCategoryAtlas.GetSprite(skill.Category)) is not null);
        _waitingCountdown.Sprites = CurrentPlayer.BattleField.Parameters.SkillPanelCountNumber;
        skill.DisplayWaitTime.Subscribe(seconds => _waitText.text = $"{seconds}").AddTo(Bindings);
        skill.Cost.Subscribe(cost => _costText.text = $"{cost}").AddTo(Bindings);
        _costPanelImage.Sprite = skill.UseTp() ? _costTpPanelSprite : _costMpPanelSprite;
    }

    private void ObserveInput(CommandSkill skill, SceneSharedParameters sceneShared)
    {
        _execButton.OnPointerClickAsObservable().Where(_ => sceneShared.CanUserInput.Value).Subscribe(_ => skill.PrepareOrReserve(CurrentPlayer)).AddTo(Bindings);
        _execButton.OnLongPointerDownAsObservable().Where(_ => sceneShared.CanUserInput.Value).Subscribe(_ => skill.SelectForDetail()).AddTo(Bindings);
        _execButton.OnPointerUpAsObservable().Subscribe(press =>
        {
            if (press.Button == PointerButton.Right)
            {
                CurrentPlayer.CloseSkillDetailLater();
            }
            else
            {
                CurrentPlayer.IsCommandSkillDetailVisible.Value = false;
            }
        }).AddTo(Bindings);

        // The skill may go before the finger does.
        var player = CurrentPlayer;
        Disposable.Create(() => player.IsCommandSkillDetailVisible.Value = false).AddTo(Bindings);
    }

    /// <summary>What the tutorial points at looks ready, whatever it is.</summary>
    private void ObserveReadiness(CommandSkill skill)
    {
        var isReady = FlagStreams.Any(
            FlagStreams.All(skill.IsExecutable, CurrentPlayer.BattleField.IsBattlePresent),
            skill.IsHighlighted.Select(static status => status is HighlightStatus.BlinkAll or HighlightStatus.HighlightAll));
        _maskAndLight.Follow(skill, isReady, skill.ReserveNo.Select(static place => place == 1)).AddTo(Bindings);
        isReady.Subscribe(isLit => _nameText.Color = isLit ? SolvaneColor.CommandSkillNameColor.Enabled : SolvaneColor.CommandSkillNameColor.Disabled).AddTo(Bindings);
    }

    private void ObserveQueue(CommandSkill skill)
    {
        var isActing = skill.OnExecuted().Select(static _ => Observable.Timer(ActuationSeconds).Select(static _ => false).StartWith(true)).Switch().StartWith(false);
        skill.WaitingMode.DistinctUntilChanged().CombineLatest(isActing, static (mode, acts) => acts ? "Actuate" : EffectOf(mode))
            .OfType<string>().DistinctUntilChanged().Subscribe(trigger =>
            {
                _buttonEffect.SetTrigger(trigger);
                if (trigger is "Standby" or "Actuate")
                {
                    RecastMask.Chime(skill);
                }
            }).AddTo(Bindings);
        _reserveNumber.Follow(skill).AddTo(Bindings);
        skill.BattleMember.WaitingSkill.Do(waiting => _waitingCountdown.SceneObject.SetActive(waiting == skill))
            .Select(waiting => waiting == skill && skill.Wait is { } wait ? wait.OnRemainSecondsChanged().StartWith((int)wait.Remain) : Observable.Empty<int>())
            .Switch().Subscribe(seconds => _waitingCountdown.Number = seconds).AddTo(Bindings);
        FlagStreams.All(skill.HasEnoughPoint.Not(), skill.ReserveNo.Select(static place => place == 1)).Subscribe(_costEffect.SetActive).AddTo(Bindings);
        Observable.CombineLatest(skill.ReserveNo, skill.IsCharging, skill.HasEnoughPoint, (place, isCharging, isEnough) =>
                place is null ? "" : isCharging ? "冷卻中" : isEnough ? "" : skill.UseTp() ? "TP不足" : "MP不足")
            .Subscribe(reason => _bottomTextImage.Show((_bottomText.text = reason).Length > 0)).AddTo(Bindings);

        // While the server is asked, the button stays as it is.
        static string? EffectOf(WaitingMode mode) => mode switch
        {
            WaitingMode.WaitingServer => null,
            WaitingMode.Waiting => "Standby",
            _ => mode.IsReserve() ? "Wait" : "Reset",
        };
    }

    private void ObserveTutorial(CommandSkill skill)
    {
        const TutorialQuestEventMarkerTargetDetailCategory Category = TutorialQuestEventMarkerTargetDetailCategory.command;
        var field = CurrentPlayer.BattleField;
        var blink = TutorialBattleObjectBlinkAnimation.ForGraphicsOf(SceneObject).AddTo(Bindings);
        var costBlink = new TutorialBattleObjectBlinkAnimation(_costText.Color, 1, 2).AddTo(Bindings);
        costBlink.CurrentColor.Subscribe(color => _costText.Color = color).AddTo(Bindings);
        costBlink.CurrentScale.Subscribe(scale => _costText.Transform.LocalScale = new(scale)).AddTo(Bindings);
        skill.IgnoreInput.Skip(1).Subscribe(ignores => _execButton.enabled = !ignores).AddTo(Bindings);
        skill.IsHighlighted.Skip(1).Subscribe(status =>
        {
            (blink.Enabled.Value, costBlink.Enabled.Value) = (status == HighlightStatus.BlinkAll, status == HighlightStatus.BlinkCost);
            if (status == HighlightStatus.None)
            {
                field.RemoveHighlight(SceneObject, Category);
                field.RemoveHighlight(_costText.SceneObject, Category);
            }
            else
            {
                field.AddHighlight(status == HighlightStatus.BlinkCost ? _costText.SceneObject : SceneObject, isInteractable: status == HighlightStatus.HighlightAll, Category);
            }
        }).AddTo(Bindings);
    }
}

/// <summary>What a button without a skill shows.</summary>
public sealed class CommandSkillButtonSpriteSelector : ScriptComponent
{
    [Stored]
    public Sprite NormalEmptyImage { get; private set; } = null!;

    [Stored]
    public Sprite SpectacleEmptyImage { get; private set; } = null!;

    [Stored]
    public Sprite JobEmptyImage { get; private set; } = null!;

    public Sprite GetEmptyImage(CommandSkillType type) => type switch
    {
        CommandSkillType.Job => JobEmptyImage,
        CommandSkillType.Spectacle => SpectacleEmptyImage,
        _ => NormalEmptyImage,
    };
}

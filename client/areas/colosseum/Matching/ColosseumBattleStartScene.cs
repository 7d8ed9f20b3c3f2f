using Solvane.Quorin.Areas.Battle.Scripts.Colosseum.PlayerBattle.SceneArgs;
using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Title.Scenes;
using Solvane.Quorin.Data.Job;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.Icons;
using Solvane.Shared.Enums;
using Solvane.Shared.Responses.Colosseum;

namespace Solvane.Quorin.Areas.Colosseum.Scenes;

/// <summary>The two sides of a duel that is about to begin.</summary>
public sealed record ColosseumBattleStarter(ColosseumPlayerBattleFieldType BattleFieldType, ColosseumStatusInfo MyStatusInfo, ColosseumStatusInfo EnemyStatusInfo)
{
    /// <summary>Leads into the duel, or home if it can't be joined. Fails if there is none.</summary>
    public IObservable<Unit> StartBattle() => new SolvaneClient().Colosseum.GetExecutingColosseumPlayerBattleAsync(BattleFieldType)
        .SelectMany(executing => Choose(executing).StartBattle(BattleFieldType, null))
        .Where(static isComing => !isComing)
        .SelectMany(static _ => NavigationService.Current.ShowMessagePopUpAsync("戰鬥開始失敗", "戰鬥開始失敗"))
        .SelectMany(static _ => NavigationService.Current.ForceNavigateWithUnloadSelfAsync(new HomeSceneArgs()));

    private ColosseumPlayerBattleStarterBase Choose(ExecutingColosseumBattleResponse? executing) =>
        EnemyStatusInfo.IsShadowPlayer ? new ColosseumShadowBattleStarter(EnemyStatusInfo.Uid)
        : executing is not null ? new ColosseumPlayerBattleStarter(executing)
        : BattleFieldType == ColosseumPlayerBattleFieldType.TutorialBattle ? new ColosseumTutorialBattleStarter(EnemyStatusInfo.Uid)
        : throw new InvalidOperationException($"There is no duel against {EnemyStatusInfo.Uid}.");
}

public sealed class ColosseumBattleStartSceneArgs(ColosseumBattleStarter battleStarter) : SolvaneSceneArgsBase(SceneNames.ColosseumBattleStart)
{
    public ColosseumBattleStarter BattleStarter => battleStarter;
}

/// <summary>The two sides meet, and a few seconds later the duel begins. They follow the markers that the entrance's effect moves.</summary>
public sealed class ColosseumBattleStartScene : ColosseumSceneBase
{
    private const float AppealSeconds = 0.2f;
    private const float ClashSeconds = 2.5f;
    private const float StartSeconds = 1.5f;
    private const float MusicFadeSeconds = 0.5f;
    private const float PixelsPerUnit = 100;

    private static readonly Logger logger = new(nameof(ColosseumBattleStartScene));

    /// <summary>All that follows a marker. It can't be seen before the entrance.</summary>
    [Stored]
    public CanvasGroup Sides { get; set; } = null!;

    [Stored]
    public AvatarView MyAvatar { get; set; } = null!;

    [Stored]
    public AvatarView EnemyAvatar { get; set; } = null!;

    [Stored]
    public ColosseumCompanionView MySpectacle { get; set; } = null!;

    [Stored]
    public ColosseumCompanionView EnemySpectacle { get; set; } = null!;

    [Stored]
    public ColosseumBattleStartUserStatusPresenter MyStatusPresenter { get; set; } = null!;

    [Stored]
    public ColosseumBattleStartUserStatusPresenter EnemyStatusPresenter { get; set; } = null!;

    [Stored]
    public EffectController EffectController { get; set; } = null!;

    [Stored]
    public Transform EffectMySpectacleTransform { get; set; } = null!;

    [Stored]
    public Transform EffectEnemySpectacleTransform { get; set; } = null!;

    [Stored]
    public Transform EffectMyAvatarTransform { get; set; } = null!;

    [Stored]
    public Transform EffectEnemyAvatarTransform { get; set; } = null!;

    [Stored]
    public Transform EffectMyStatusTransform { get; set; } = null!;

    [Stored]
    public Transform EffectEnemyStatusTransform { get; set; } = null!;

    public override bool HasHeader => false;

    public override bool HasFooter => false;

    public override bool HasTitlebar => false;

    public override bool AutoUnload => true;

    public override bool UseDefaultTransitionAnimation => false;

    private ColosseumBattleStarter Starter => ((ColosseumBattleStartSceneArgs)RawArg!).BattleStarter;

    /// <summary>The duel counts from now on, whatever link answers late.</summary>
    public override IObservable<bool> Leaving(bool keepCurrentScene) => Observable.Return(keepCurrentScene);

    public override void PlayBgm() => SolvaneAudioPlayer.Music.Stop(MusicFadeSeconds);

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        SettingEffects();
        EffectController.Play();
        Observable.Timer(AppealSeconds).Do(_ => Appeal()).Delay(ClashSeconds).Do(static _ => SolvaneAudioPlayer.SE.Play("SE_0801")).Delay(StartSeconds)
            .SelectMany(_ => Starter.StartBattle())
            .Subscribe(static _ => { }, GiveUp).AddTo(LifetimeDisposables);
    }

    protected override void InitializeCore() => Sides.Alpha = 0;

    protected override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            Fill(Starter.MyStatusInfo, MyStatusPresenter, MyAvatar, MySpectacle);
            Fill(Starter.EnemyStatusInfo, EnemyStatusPresenter, EnemyAvatar, EnemySpectacle);
        }
    }

    private static void GiveUp(Exception error)
    {
        logger.Warning(error);
        ColosseumDialogs.TellAsync("錯誤", "與伺服器連線失敗").SelectMany(static _ => Navigation.ForceNavigateWithUnloadSelfAsync(new TitleWithMenuSceneArgs())).Subscribe();
    }

    private void Fill(ColosseumStatusInfo status, ColosseumBattleStartUserStatusPresenter plate, AvatarView avatar, ColosseumCompanionView spectacle)
    {
        plate.Initialize(new(status, Starter.BattleFieldType), SceneShared);
        avatar.ShowLook(status.JobId, status.AvatarIconParameter.AvatarInfo);
        if (status.DeckCharacters.Values.Where(static member => member is not null).ToArray() is [_, ..] members)
        {
            spectacle.ShowAsync(members.SampleOne()!.CharacterId).Subscribe().AddTo(LifetimeDisposables);
        }
    }

    private void SettingEffects()
    {
        Follow(EffectMySpectacleTransform, MySpectacle);
        Follow(EffectEnemySpectacleTransform, EnemySpectacle);
        Follow(EffectMyAvatarTransform, MyAvatar);
        Follow(EffectEnemyAvatarTransform, EnemyAvatar);
        Follow(EffectMyStatusTransform, MyStatusPresenter);
        Follow(EffectEnemyStatusTransform, EnemyStatusPresenter);
        Observable.NextFrame().Subscribe(_ => Sides.Alpha = 1).AddTo(LifetimeDisposables);
    }

    /// <summary>Moves a part as far from its place, and makes it as large, as the marker is.</summary>
    private void Follow(Transform marker, Component part)
    {
        var home = part.Transform.LocalPosition;
        Observable.EveryUpdate().Select(_ => (marker.LocalPosition, marker.LocalScale)).DistinctUntilChanged().Subscribe(place =>
        {
            part.Transform.LocalPosition = home + (place.LocalPosition * PixelsPerUnit);
            part.Transform.LocalScale = place.LocalScale;
        }).AddTo(LifetimeDisposables);
    }

    private void Appeal()
    {
        SolvaneAudioPlayer.SE.Play("SE_0800");
        MySpectacle.AppealAsync().Merge(EnemySpectacle.AppealAsync()).Subscribe().AddTo(LifetimeDisposables);
    }
}

public sealed record ColosseumBattleStartUserStatusPresenterArgs(ColosseumStatusInfo Status, ColosseumPlayerBattleFieldType BattleFieldType);

/// <summary>One side's plate: who it is, and how strong.</summary>
public sealed class ColosseumBattleStartUserStatusPresenter : SolvanePresenterBase<ColosseumBattleStartUserStatusPresenterArgs>
{
    [Stored]
    public RoleIconMiniSetter RoleSpriteSelector { get; set; } = null!;

    [Stored]
    public TextElement JobNameText { get; set; } = null!;

    [Stored]
    public TextElement UserNameText { get; set; } = null!;

    [Stored]
    public TextElement LabelText { get; set; } = null!;

    [Stored]
    public TextElement ValueText { get; set; } = null!;

    public override void Initialize(ColosseumBattleStartUserStatusPresenterArgs args, SceneSharedParameters sceneShared)
    {
        var status = args.Status;
        (UserNameText.Text, RoleSpriteSelector.RoleType, JobNameText.Text) = (status.NameAndRole.Name, status.NameAndRole.Role, JobMasterCache.ByJobId[status.JobId].JobName);
        (LabelText.Text, ValueText.Text) = args.BattleFieldType.IsRankingBattle() ? ("CP", $"{status.Point}") : ("戰鬥力", $"{status.ColosseumParameter}");
    }
}

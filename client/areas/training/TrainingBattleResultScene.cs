using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.TrainingBattle.Presenters;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI.Controls;
using Solvane.Share.Responses.TrainingBattle;

namespace Solvane.Quorin.Areas.TrainingBattle.Scenes;

public sealed class TrainingBattleResultSceneArgs(TrainingBattleResultResponse response) : SolvaneSceneArgsBase(SceneNames.TrainingBattleResult)
{
    public TrainingBattleResultResponse Response => response;
}

/// <summary>What a won training battle has brought.</summary>
public sealed class TrainingBattleResult(TrainingBattleResultSceneArgs args)
{
    public TrainingBattleMasterResponse Master => args.Response.TrainingBattle;

    public TrainingBattleGroupMasterResponse GroupMaster => args.Response.TrainingBattleGroup;

    public bool IsClear => args.Response.IsClear;

    public bool IsFirstClear => args.Response.IsFirstClear;

    public bool IsFirstComplete => args.Response.IsFirstComplete;

    public ISolvaneObject ClearReward { get; } = SolvaneObjectBase.Create(args.Response.TrainingBattle.ClearReward);

    /// <summary>To the groups, whose list has another reward to show, or back to the battles of this one.</summary>
    public IObservable<Unit> NavigateGroupList() => IsFirstComplete
        ? NavigationService.Current.NavigateAsync(new TrainingBattleGroupListSceneArgs(this), SceneStackOperation.Clear)
        : NavigationService.Current.NavigateAsync(new TemporaryBattleSceneArgs(new TrainingBattleListFromBattleSceneNavigator(GroupMaster.TrainingBattleGroupId)));
}

/// <summary>The result of a won training battle. Only its button leads on.</summary>
public sealed class TrainingBattleResultScene : CampSceneBase
{
    private const double EffectDelay = 1;

    private readonly SerialDisposable celebration = new();
    private readonly ReactiveProperty<ISolvaneObject?> reward = new();
    private TrainingBattleResult model = null!;

    [Stored]
    public TrainingBattleResultPresenter TrainingBattleResultPresenter { get; set; } = null!;

    [Stored]
    public ImageElement HeaderImage { get; set; } = null!;

    [Stored]
    public TextElement TrainingBattleNameText { get; set; } = null!;

    [Stored]
    public TextElement TrainingBattleDescText { get; set; } = null!;

    /// <summary>There for the first win only.</summary>
    [Stored]
    public UIElement ClearRewardPanel { get; set; } = null!;

    [Stored]
    public SolvaneObjectIconPresenter ClearRewardImage { get; set; } = null!;

    [Stored]
    public TextElement ClearRewardText { get; set; } = null!;

    [Stored]
    public EffectHolderElement ResultEffectHolder { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.None;

    public override bool HasHeader => false;

    public override bool HasFooter => false;

    public override bool HasTitlebar => false;

    public override bool UseDefaultTransitionAnimation => false;

    private EffectController Effect => ResultEffectHolder.EffectController!;

    public override IObservable<Unit> Enter(NavigationOptions options) => base.Enter(options)
        .Do(_ => celebration.Disposable = Observable.Timer(EffectDelay).Subscribe(_ => Effect.Play()));

    public override IObservable<Unit> Leave(NavigationOptions options) => base.Leave(options).Do(_ =>
    {
        celebration.Disposable = null;
        Effect.Stop(clear: true);
    });

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => Observable.ReturnUnit();

    protected override void InitializeCore()
    {
        celebration.AddTo(LifetimeDisposables);
        TrainingBattleResultPresenter.Initialize(() => model, SceneShared);
        ClearRewardImage.Initialize(reward, SceneShared);
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival)
    {
        if (arrival != Arrival.Anew)
        {
            return Observable.ReturnUnit();
        }

        var args = (TrainingBattleResultSceneArgs)RawArg!;
        model = new(args);
        ApplicationContext.Current.User.ReplaceUserData(args.Response.SolvaneUserDataResponse);
        return AssetDefinitions.Get<Sprite>("textures_quiz_assets_externalresources_textures_tutorial_quiz/panel_result").LoadAsync()
            .Do(picture => HeaderImage.Sprite = picture).ToUnit();
    }

    protected override void Fill(Arrival arrival)
    {
        (TrainingBattleNameText.Text, TrainingBattleDescText.Text) = (model.Master.Name, model.Master.Desc);
        ClearRewardPanel.Show(model.IsFirstClear);
        (reward.Value, ClearRewardText.Text) = (model.ClearReward, model.ClearReward.NameWithNumText);
    }
}

/*
 * Shows one quest's details through a model that is created with the scene. InitializeCore binds
 * the model to the presenter, ArriveAsync refills that same model from Args, and the presenter's
 * subscriptions carry the values to the screen. ArriveAsync and Fill act only on Arrival.Anew, so
 * after any other arrival the model, background mode and scroll position stay as they were.
 */
using Solvane.Quorin.Areas.Quest.Presenters.Detail;
using Solvane.Quorin.Areas.Quest.Scripts.Detail;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.Render;

namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <summary>A battle's boss, drops and missions.</summary>
public sealed class QuestDetailScene : QuestSceneBase<QuestDetailSceneArgs>
{
    /// <summary>
    /// The presenter subscribes to this very instance, so it must be refilled and not replaced.
    /// </summary>
    private readonly QuestDetail model = new();

    [Stored]
    public QuestDetailPresenter Deital { get; set; } = null!;

    /// <summary>Only main quests have their camp behind them.</summary>
    public override IEnumerable<SceneArgsBase> RequiredScenes => MainQuestMasterCache.ByGroupId.ContainsKey(Args.QuestGroupId)
        ? base.RequiredScenes.Append(new QuestCampSceneArgs(Args.QuestGroupId, Args.Difficulty, Args.SceneName))
        : base.RequiredScenes;

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) =>
        arrival == Arrival.Anew ? model.ResetAsync(Args.Master, Args.IsApFree, Args.IsFromEventQuestList) : Observable.ReturnUnit();

    protected override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            GetComponent<BackgroundSetter>()!.Mode = Args.Master.QuestGenre == QuestGenre.Main ? BackgroundManager.Mode.ColorBlack : BackgroundManager.Mode.Application;
            Deital.ResetScrollPosition();
        }
    }

    protected override void InitializeCore() => Deital.Initialize(model, SceneShared);
}

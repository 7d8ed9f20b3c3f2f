using Solvane.Quorin.Areas.Quest.Presenters.Detail;
using Solvane.Quorin.Areas.Quest.Scripts.Detail;

namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <summary>A battle's boss, drops and missions.</summary>
public sealed class QuestDetailScene : QuestSceneBase<QuestDetailSceneArgs>
{
    private readonly QuestDetail model = new();

    [Stored]
    public QuestDetailPresenter Deital { get; set; } = null!;

    public override IEnumerable<SceneArgsBase> RequiredScenes => base.RequiredScenes.Append(new QuestCampSceneArgs(Args.QuestGroupId, Args.Difficulty, Args.SceneName));

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) =>
        arrival == Arrival.Anew ? model.ResetAsync(Args.Master, Args.IsApFree, Args.IsFromEventQuestList) : Observable.ReturnUnit();

    protected override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            Deital.ResetScrollPosition();
        }
    }

    protected override void InitializeCore() => Deital.Initialize(model, SceneShared);
}

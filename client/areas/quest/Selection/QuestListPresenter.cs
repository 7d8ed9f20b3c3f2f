using Solvane.Quorin.Areas.Quest.Scripts.Selection;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Features.UI.Controls;

namespace Solvane.Quorin.Areas.Quest.Presenters.Selection;

/// <summary>Battles and stories below each other. During the first battles of the tutorial it points at the topmost.</summary>
public sealed class QuestListPresenter : SolvaneCollectionPresenterBase<IQuestListElement>
{
    [Stored]
    public PanelBase ParentPanel { get; set; } = null!;

    [Stored]
    public BattleQuestPresenter BattleTemplate { get; set; } = null!;

    [Stored]
    public StoryQuestPresenter StoryTemplate { get; set; } = null!;

    [Stored]
    public TutorialNavigator TutorialNavigatorTemplate { get; set; } = null!;

    protected override PanelBase Panel => ParentPanel;

    protected override SceneObject SelectTemplate(IQuestListElement item) => item.BattleQuest is null ? StoryTemplate.SceneObject : BattleTemplate.SceneObject;

    protected override void OnAfterItemAdd(SceneObject presenter, IQuestListElement model, int index)
    {
        if (model.BattleQuest is not { } quest)
        {
            presenter.GetComponent<StoryQuestPresenter>()!.Initialize(model.StoryQuest!, SceneShared);
            return;
        }

        presenter.GetComponent<BattleQuestPresenter>()!.Initialize(quest, SceneShared);
        if (index == 0 && ApplicationContext.Current.Tutorial!.MainTutorialStatus <= MainTutorialStatus.Battle4)
        {
            PointAt(presenter, quest);
        }
    }

    private void PointAt(SceneObject row, IBattleQuest quest)
    {
        var navigator = TutorialNavigatorTemplate.Copy(Transform.Root);
        navigator.Initialize(Unit.Default);
        navigator.GetComponentInChildren<SwapContainerElement>(true)!.TargetElement = row.GetComponent<UIElement>();
        ScreenLesson.Until(() => row.ActiveInHierarchy && !SolvaneSceneBase.OnNavigation.Value)
            .SelectMany(_ => navigator.StepWithActionAsync(0, null))
            .Subscribe(_ => quest.DecideAsync().Subscribe())
            .AddTo(LifetimeDisposables);
    }
}

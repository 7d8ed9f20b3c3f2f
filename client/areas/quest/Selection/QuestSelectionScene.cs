using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Quest.Presenters.Selection;
using Solvane.Quorin.Areas.Quest.Scripts.Selection;
using Solvane.Quorin.Data.Quest;

namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <summary>The quests of one symbol, over its map.</summary>
public sealed class QuestSelectionScene : QuestSceneBase<QuestSelectionSceneArgs>
{
    private readonly QuestSelection model = new();

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public QuestListPanelPresenter QuestList { get; set; } = null!;

    public override bool HasFooter => false;

    public override bool UseDefaultTransitionAnimation => false;

    public override bool CanGlobalBackIfEmptySceneStack => true;

    public override IEnumerable<SceneArgsBase> RequiredScenes => MainQuestMasterCache.ByGroupId.ContainsKey(Args.QuestGroupId)
        ? base.RequiredScenes.Append(new QuestCampSceneArgs(Args.QuestGroupId, Args.Difficulty, Args.SceneName))
        : base.RequiredScenes;

    public override IObservable<Unit> Enter(NavigationOptions options) =>
        IsArrival(options) && ApplicationContext.Current.Tutorial!.MainTutorialStatus > MainTutorialStatus.Battle3 && Args.UserGuildPromptResponse is { } prompt
            ? base.Enter(options).Do(_ => GuildPromptModel.AutoOpenInQuestAreaMap(prompt).Subscribe().AddTo(LifetimeDisposables))
            : base.Enter(options);

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => CanGlobalBackCore() ? model.NavigateToAreaMapAsync() : Observable.ReturnUnit();

    /// <summary>Before the lessons on battle are over, no way leads back from the map.</summary>
    protected override bool CanGlobalBackCore() => base.CanGlobalBackCore() && ApplicationContext.Current.Tutorial!.MainTutorialStatus > MainTutorialStatus.Battle4;

    protected override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            model.Reset(Args);
        }
    }

    protected override void InitializeCore()
    {
        QuestList.Initialize(model, SceneShared);
        model.Name.SubscribeToText(NameText).AddTo(LifetimeDisposables);
    }
}

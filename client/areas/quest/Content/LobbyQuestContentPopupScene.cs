using Solvane.Quorin.Areas.Quest.Presenters.Content;
using Solvane.Quorin.Areas.Quest.Presenters.Detail;
using Solvane.Quorin.Areas.Quest.Scripts.Content;
using Solvane.Quorin.Areas.Quest.Scripts.Detail;
using Solvane.Quorin.Data.Quest;

namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <summary>Answers true when the player wants another quest.</summary>
/// <param name="questId">The quest to show.</param>
/// <param name="difficulty">Its difficulty.</param>
/// <param name="party">Those in the room; none before there is a room.</param>
/// <param name="isQuestChangable">There is no room yet, or the player is its host.</param>
/// <param name="isApFree">It costs no stamina.</param>
/// <param name="isFromEventQuestList">It takes no ticket.</param>
public sealed class LobbyQuestContentPopupSceneArgs(int questId, QuestDifficulty difficulty, IParty? party, bool isQuestChangable, bool isApFree, bool isFromEventQuestList)
    : PopupSceneArgsBase(SceneNames.LobbyQuestContentPopupScene)
{
    public IBattleQuestMasterResponse Master => QuestMasterCache.IBattleQuestMasterByQuestIdAndDifficulty[(questId, difficulty)];

    public IParty? Party => party;

    public bool IsQuestChangable => isQuestChangable;

    public bool IsApFree => isApFree;

    public bool IsFromEventQuestList => isFromEventQuestList;

    /// <summary>The room's. The popup closes when it is another.</summary>
    public IReadOnlyReactiveProperty<IBattleQuestMasterResponse>? Quest { get; init; }
}

/// <summary>The quest of a lobby room, on two pages: at a glance, and in detail.</summary>
public sealed class LobbyQuestContentPopupScene : ArgumentPopupSceneBase<LobbyQuestContentPopupSceneArgs>
{
    private readonly QuestContent contentModel = new();
    private readonly QuestDetail detailModel = new();

    [Stored]
    public QuestContentPresenter Content { get; set; } = null!;

    [Stored]
    public QuestDetailPresenter Detail { get; set; } = null!;

    [Stored]
    public PartyMembersPresenter Members { get; set; } = null!;

    [Stored]
    public UIElement ContentElement { get; set; } = null!;

    [Stored]
    public UIElement DetailElement { get; set; } = null!;

    [Stored]
    public Button QuestSelectionButton { get; set; } = null!;

    [Stored]
    public Button BackButton { get; set; } = null!;

    [Stored]
    public Button DetailButton { get; set; } = null!;

    [Stored]
    public Button DetailBackButton { get; set; } = null!;

    /// <summary>Follows the party for as long as the popup is seen. What lies over it is closed by the player.</summary>
    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        if (Args.Party is { } party)
        {
            Members.Show(party).AddTo(ActiveTimeDisposables);
        }

        Args.Quest?.FirstAsync(quest => quest != Args.Master)
            .SelectMany(_ => Observable.EveryUpdate().FirstAsync(_ => CanUserInput.Value && NavigationService.Current.CurrentScene.Value == this))
            .SelectMany(static _ => CloseAsync(false))
            .Subscribe().AddTo(ActiveTimeDisposables);

        return base.Enter(options);
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => arrival != Arrival.Anew ? Observable.ReturnUnit() : Observable.WhenAll(
        contentModel.ResetAsync(Args.Master, Args.IsApFree, Args.IsFromEventQuestList),
        detailModel.ResetAsync(Args.Master, Args.IsApFree, Args.IsFromEventQuestList));

    protected override void InitializeCore()
    {
        Content.Initialize(contentModel, SceneShared);
        Detail.Initialize(detailModel, SceneShared);
        Members.Initialize(SceneShared);
        BindClick(DetailButton, () => TurnAsync(toDetail: true));
        BindClick(DetailBackButton, () => TurnAsync(toDetail: false));
        BindClick(QuestSelectionButton, static () => CloseAsync(true));
        RegisterAsDefaultCancelButton(BackButton, static () => CloseAsync(false));
    }

    protected override void Fill(LobbyQuestContentPopupSceneArgs args)
    {
        QuestSelectionButton.Show(args.IsQuestChangable);
        Members.Show(args.Party is not null);
        Turn(toDetail: false);
    }

    private IObservable<Unit> TurnAsync(bool toDetail) => SceneShared.TriggerBroker.Publish(PopupHide)
        .Do(_ => Turn(toDetail))
        .SelectMany(_ => SceneShared.TriggerBroker.Publish(PopupShow));

    private void Turn(bool toDetail)
    {
        ContentElement.Show(!toDetail);
        DetailElement.Show(toDetail);
        DetailButton.Show(!toDetail);
        DetailBackButton.Show(toDetail);
        Detail.ResetScrollPosition();
    }
}

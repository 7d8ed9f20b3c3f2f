using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Areas.Menu.Scripts.Emotion;

namespace Solvane.Quorin.Areas.Battle.Presenters.Quest;

/// <summary>The wait for others before a battle, with gestures to pass the time.</summary>
public sealed class QuestStartPanelPresenter : SolvanePresenterBase<QuestBattleField>
{
    [Stored]
    private TextElement _location = null!;

    [Stored]
    private TextElement _questName = null!;

    [Stored]
    private TextElement _remainSeconds = null!;

    [Stored]
    private TextElement _attention = null!;

    [Stored]
    private Button _questStartButton = null!;

    [Stored]
    private TextElement _buttonText = null!;

    /// <summary>In place of the button, for guests.</summary>
    [Stored]
    private UIElement _questWaitPanel = null!;

    [Stored]
    private Transform _emotionRoot = null!;

    [Stored]
    private QuestEmotionListItemPresenter _emotionTemplate = null!;

    public override void Initialize(QuestBattleField field, SceneSharedParameters sceneShared)
    {
        var wait = field.Rendezvous;
        (_location.Text, _questName.Text) = (field.Information.QuestGroupName.CutTo(12), field.Information.QuestName.CutTo(16));
        _questStartButton.Show(field.IsHostPlayer);
        _questWaitPanel.Show(!field.IsHostPlayer);
        wait.IsVisible.SubscribeToShow(this).AddTo(LifetimeDisposables);
        wait.WaitForStartSeconds.Select(static seconds => (int)seconds).DistinctUntilChanged()
            .SubscribeToText(_remainSeconds, invalidateMeasureOnChange: false).AddTo(LifetimeDisposables);
        wait.CanExtendWaitForStart.Select(static canExtend => (canExtend ? Term.Battle.QuestStartExtendButton : Term.Battle.QuestStartButton).GetTerm())
            .SubscribeToText(_buttonText).AddTo(LifetimeDisposables);
        wait.WaitForStartExtended.Select(static isExtended => (isExtended ? Term.Battle.QuestStartExtendMessage : Term.Battle.QuestStartWaitingMessage).GetTerm())
            .SubscribeToText(_attention).AddTo(LifetimeDisposables);
        _questStartButton.SubscribeClick(sceneShared.CanUserInput, wait.ExtendOrStartImmediate).AddTo(LifetimeDisposables);

        foreach (var (_, emotion) in ApplicationContext.Current.User.UserEmotionList.CurrentEmotionByPositionId.OrderBy(static slot => slot.Key))
        {
            _emotionTemplate.Copy(_emotionRoot).Initialize(new(field.CurrentPlayer, emotion), sceneShared);
        }
    }
}

/// <summary>One of the user's places for a gesture, which may be empty.</summary>
public sealed class QuestEmotionListItemPresenter : SolvanePresenterBase<PlayerOperatable<Emotion?>>
{
    [Stored]
    public ImageElement IconImage { get; private set; } = null!;

    [Stored]
    public Button ActionButton { get; private set; } = null!;

    public override void Initialize(PlayerOperatable<Emotion?> argument, SceneSharedParameters sceneShared)
    {
        ActionButton.Interactable = argument.Model is not null;
        if (argument.Model is { } emotion)
        {
            emotion.Icon.SubscribeToImage(IconImage, invalidateMeasureOnChange: true).AddTo(LifetimeDisposables);
            ActionButton.SubscribeClick(sceneShared.CanUserInput, () => Observable.ReturnUnit().Do(_ => argument.Player.RequestEmote(emotion))).AddTo(LifetimeDisposables);
        }
    }
}

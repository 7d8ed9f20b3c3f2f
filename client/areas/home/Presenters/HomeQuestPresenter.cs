using Solvane.Quorin.Areas.Camp.Presenters.Common;
using Solvane.Quorin.Areas.Home.Scripts;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.Home;

namespace Solvane.Quorin.Areas.Home.Presenters;

/// <summary>The button that leads on, with what happened last and what waits.</summary>
public sealed class HomeQuestPresenter : SolvanePresenterBase<HomeQuest>
{
    [Stored]
    public HomeQuestOutlinePresenter HomeQuestOutline { get; set; } = null!;

    [Stored]
    public Button QuestButton { get; set; } = null!;

    [Stored]
    public UIElement QuestNotifyElement { get; set; } = null!;

    [Stored]
    public UIElement QuestRareMonsterNotifyElement { get; set; } = null!;

    [Stored]
    public TextElement QuestNotifyTextElement { get; set; } = null!;

    [Stored]
    public HomeQuestButton HomeQuestButton { get; set; } = null!;

    [Stored]
    public ImageElement RareMonsterIcon { get; set; } = null!;

    /// <summary>Lets the notices call for attention.</summary>
    [Stored]
    public EffectController BallonEffect { get; set; } = null!;

    public override void Initialize(HomeQuest quest, SceneSharedParameters sceneShared)
    {
        HomeQuestOutline.Initialize(quest.Overview, sceneShared);
        quest.Notify.Select(static text => text.Length > 0).SubscribeToShowInPlace(QuestNotifyElement).AddTo(LifetimeDisposables);
        quest.Notify.SubscribeToText(QuestNotifyTextElement).AddTo(LifetimeDisposables);
        quest.RareMonsterIconNotify
            .SubscribeToShowInPlace(QuestRareMonsterNotifyElement)
            .AddTo(LifetimeDisposables);
        BallonEffect.SortingOrderOffset = 1;
        BallonEffect.Play();
        quest.RareMonsterIcon.SubscribeToImage(RareMonsterIcon).AddTo(LifetimeDisposables);
        quest.RareMonsterIconSubscription.AddTo(LifetimeDisposables);
        QuestButton.SubscribeClick(sceneShared.CanUserInput, () =>
        {
            HomeQuestButton.Twinkle();

            // A journey takes a while, and battles need the memory.
            return QuestContext.NavigateQuestAsync(QuestAreaMapCalledFrom.Home).SelectMany(static _ => NavigationService.Current.UnloadAsync([SceneNames.HomeMain]));
        }).AddTo(LifetimeDisposables);
    }
}

/// <summary>The latest chapter as a running line.</summary>
public sealed class HomeQuestOutlinePresenter : FlowingTextPresenter<IReadOnlyReactiveProperty<string>>
{
    [Stored]
    public TextElement TextElement { get; set; } = null!;

    public override void Initialize(IReadOnlyReactiveProperty<string> outline, SceneSharedParameters sceneShared)
    {
        outline.SubscribeToText(TextElement).AddTo(LifetimeDisposables);
        base.Initialize(outline, sceneShared);
    }
}

/*
 * Keeps the tab group and the shared tab property in step in both directions, and locks the
 * accessory tab by the progress of the tutorial. The lock isn't watched here: the owner has to
 * call UpdateAccessoryTabLock when it may have changed.
 */
using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Deck.Presenters;

/// <summary>The tabs for members, job and accessories. The last one is locked until its lesson.</summary>
public sealed class DeckEditTabPresenter : SolvanePresenterBase<IReactiveProperty<DeckTabType>>
{
    [Stored]
    private TabGroupPresenter tabs = null!;

    [Stored]
    private UIElement accessoryLock = null!;

    public override void Initialize(IReactiveProperty<DeckTabType> tabType, SceneSharedParameters sceneShared)
    {
        tabs.InitializePages(tabType.Value, sceneShared);
        tabType.Subscribe(tabs.Choose).AddTo(LifetimeDisposables);
        tabs.Chosen<DeckTabType>().Subscribe(tab => tabType.Value = tab).AddTo(LifetimeDisposables);
    }

    public Button GetButton(DeckTabType tab) => tabs.TabOf(tab).Button;

    public void UpdateAccessoryTabLock(bool ignoreLock)
    {
        var tutorial = ApplicationContext.Current.Tutorial!;
        // The lesson on editing members locks the tab whatever else holds. Otherwise it opens once
        // the accessory lesson is over, or during that lesson if ignoreLock is true.
        var isOpen = tutorial.MainTutorialStatus != MainTutorialStatus.CharacterDeckEdit && (tutorial.IsAccessoryTutorialEnd || (ignoreLock && tutorial.IsAccessoryEditTutorial));
        GetButton(DeckTabType.Accessory).enabled = isOpen;
        accessoryLock.Show(!isOpen);
    }
}

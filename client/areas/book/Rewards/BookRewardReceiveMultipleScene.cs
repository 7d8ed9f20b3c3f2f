using Solvane.Quorin.Areas.Menu.Presenters;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Book.Scenes;

public sealed class BookRewardReceiveMultipleSceneArgs(ISolvaneObject[] rewards) : PopupSceneArgsBase(SceneNames.BookRewardReceiveMultiple)
{
    public ISolvaneObject[] Rewards => rewards;
}

/// <summary>What the player has received from a book at once, summed up by kind.</summary>
public sealed class BookRewardReceiveMultipleScene : ShowingPopupSceneBase<BookRewardReceiveMultipleSceneArgs>
{
    private readonly ReactiveCollection<GiftBoxRecieveItem> rewards = [];

    [Stored]
    public GiftBoxRecieveListPresenter GiftBoxRecieveListPresenter { get; set; } = null!;

    [Stored]
    public BannersPlacePresenter BannersPlace { get; set; } = null!;

    protected override void InitializeViews()
    {
        GiftBoxRecieveListPresenter.Initialize(rewards, SceneShared);
        BannersPlace.Open(SceneName, SceneShared);
    }

    protected override void Fill(BookRewardReceiveMultipleSceneArgs args) =>
        rewards.ReplaceAll([.. GiftBoxRecieveItem.CreateGiftBoxReceiveItem(args.Rewards).OrderBy(static row => row.Category)]);
}

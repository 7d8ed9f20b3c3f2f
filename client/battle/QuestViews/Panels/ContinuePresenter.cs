using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Data.Item;

namespace Solvane.Quorin.Areas.Battle.Presenters.Quest;

/// <summary>Takes the place of the skills when the user has fallen: whom to raise, for what, and how long there is to decide.</summary>
public sealed class ContinuePresenter : SolvanePresenterBase<Continue>
{
    [Stored]
    public Button RetireButton { get; private set; } = null!;

    [Stored]
    public Button ChatButton { get; private set; } = null!;

    [Stored]
    public TextElement LeftTimeText { get; private set; } = null!;

    [Stored]
    public TextElement DescriptionText { get; private set; } = null!;

    [Stored]
    public TextElement MaxContinueCountText { get; private set; } = null!;

    [Stored]
    public UIElement ItemCountPanel { get; private set; } = null!;

    [Stored]
    public TextElement CurrentItemCountText { get; private set; } = null!;

    /// <summary>Leads from the items held to those left afterwards.</summary>
    [Stored]
    public UIElement ArrowPanel { get; private set; } = null!;

    [Stored]
    public TextElement NextItemCountText { get; private set; } = null!;

    /// <summary>One for each place of the party.</summary>
    [Stored]
    public ResurectBattleMemberPresenter[] Members { get; private set; } = [];

    public override void Initialize(Continue offer, SceneSharedParameters sceneShared)
    {
        var itemName = ItemMasterCache.ByItemEffectType[ItemEffectType.BattleContinue].FirstOrDefault()?.Name ?? "復活藥";
        offer.IsContinueVisible.SubscribeToShow(this).AddTo(LifetimeDisposables);
        offer.ContinueLeftSeconds.SubscribeToText(LeftTimeText).AddTo(LifetimeDisposables);
        offer.LeftContinueCount.CombineLatest(offer.LeftContinueItemCount).Subscribe(left => ShowCounts(offer, left.First, left.Second, itemName)).AddTo(LifetimeDisposables);
        RetireButton.SubscribeClick(sceneShared.CanUserInput, offer.RequestGiveupContinue).AddTo(LifetimeDisposables);
        ChatButton.SubscribeClick(sceneShared.CanUserInput, () => Observable.ReturnUnit().Do(_ => offer.ReqeustOpenChat())).AddTo(LifetimeDisposables);
        foreach (var (position, panel) in Members.Index())
        {
            var slot = offer.FriendSideMembers.ObserveCountChanged(notifyCurrentCount: true)
                .Select(_ => offer.FriendSideMembers.FirstOrDefault(member => member.Position == position))
                .ToReadOnlyReactiveProperty()
                .AddTo(LifetimeDisposables);
            panel.Initialize(offer, slot, sceneShared);
        }
    }

    private void ShowCounts(Continue offer, int continues, int items, string itemName)
    {
        var isOffered = continues != 0 && !offer.IsImpossible;
        MaxContinueCountText.Text = offer.IsUnlimited ? Term.Battle.ContinueUnlimited.GetTerm()
            : offer.IsImpossible ? Term.Battle.ContinueImpossible.GetTerm()
            : continues == 0 ? $"<color=red>{Term.Battle.ContinueLeftCount.GetTermFormat(0)}</color>"
            : Term.Battle.ContinueLeftCount.GetTermFormat(continues);
        DescriptionText.Text = !isOffered ? Term.Battle.NotContinueMessage.GetTerm()
            : items == 0 ? Term.Battle.LeftContinueItemCountZero.GetTerm()
            : Term.Battle.ContinuePanelMessage.GetTermFormat(itemName);
        (CurrentItemCountText.Text, NextItemCountText.Text) = ($"{itemName} {items}", $"{Math.Max(items - 1, 0)}");
        ItemCountPanel.Show(isOffered);
        ArrowPanel.ShowInPlace(items > 0);
    }
}

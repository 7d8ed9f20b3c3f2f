/*
 * Shows one popup for both the character and the accessory book. The args bring the finished
 * reward units, and Fill puts them in the list the presenter was bound to and picks the texts by
 * book type. Once the base class's Enter yields, the clear effect plays for the units just
 * received.
 */
using Solvane.Quorin.Areas.Book.Presenters.BookRewardDetail;
using Solvane.Quorin.Areas.Book.Scripts.BookRewardDetail;

namespace Solvane.Quorin.Areas.Book.Scenes;

/// <summary>The rewards of one entry of a book. Those just received get their stamp.</summary>
public sealed class BookRewardDetailScene : ShowingPopupSceneBase<BookRewardDetailSceneArgsBase>
{
    [Stored]
    public BookRewardDetailUnitCollectionPresenter BookRewardDetailUnitCollectionPresenter { get; set; } = null!;

    [Stored]
    public TextElement BookTargetName { get; set; } = null!;

    [Stored]
    public TextElement PopupTitle { get; set; } = null!;

    [Stored]
    public TextElement EmptyrRewardText { get; set; } = null!;

    public ReactiveCollection<BookRewardUnitBase> Rewards { get; } = [];

    /// <summary>
    /// The effect waits for the base entry, and works on the rewards that Fill has put in place.
    /// </summary>
    public override IObservable<Unit> Enter(NavigationOptions options) => base.Enter(options).Do(_ => PlayClearEffect());

    public void PlayClearEffect()
    {
        foreach (var reward in Rewards.Where(static reward => reward.IsJustClear))
        {
            reward.ClearEffect();
        }
    }

    protected override void InitializeViews() => BookRewardDetailUnitCollectionPresenter.Initialize(Rewards, SceneShared);

    protected override void Fill(BookRewardDetailSceneArgsBase args)
    {
        var (list, empty) = args.RewardDetailType == BookRewardDetailType.Accessory
            ? (Term.Book.AccessoryRewardList, Term.Book.EmptyAccessoryReward)
            : (Term.Book.CharacterRewardList, Term.Book.EmptyCharacterReward);
        // Must come first: the title and the empty text below are both decided from this list.
        Rewards.ReplaceAll(args.Rewards);
        PopupTitle.Text = (Rewards.Any(static reward => reward.IsJustClear) ? Term.Book.GetBookReward : list).GetTerm();
        (BookTargetName.Text, EmptyrRewardText.Text) = (args.Name, empty.GetTerm());
        // With no rewards the title is the plain list title, and this text is shown in place of
        // the rows.
        EmptyrRewardText.Show(Rewards.Count == 0);
    }
}

/*
 * Base for the rows that show a note or a comment. Derived presenters call ShowPost with each new
 * model to fill the author, date, text, icon and stamp, and bind the edit and delete buttons
 * themselves. Ask and Tell give them the dialogs for questions and news.
 */
using Solvane.Quorin.Areas.Chat.Scripts.Note;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.AvatarIcon;

namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <summary>A note or a comment under its author's name. The author can change and delete it.</summary>
public abstract class NotePostPresenterBase<T> : RecycledRowPresenter<T>
{
    private readonly ReactiveProperty<AvatarIconParameter?> avatarIcon = new();

    [Stored]
    public AvatarIconPresenter AvatarIconPresenter { get; set; } = null!;

    [Stored]
    public TextElement UserNameText { get; set; } = null!;

    [Stored]
    public TextElement DateText { get; set; } = null!;

    [Stored]
    public TextElement BodyText { get; set; } = null!;

    [Stored]
    public ImageElement StampImage { get; set; } = null!;

    [Stored]
    public Button EditButton { get; set; } = null!;

    [Stored]
    public Button DeleteButton { get; set; } = null!;

    protected static INavigationService Navigation => NavigationService.Current;

    /// <summary>Yields if the player is sure.</summary>
    protected static IObservable<Unit> Ask(string question) => Navigation.ShowOkCancelPopUpAsync(Term.Chat.ConfirmDialogTitle.GetTerm(), question).Where(static isSure => isSure).ToUnit();

    protected static IObservable<Unit> Tell(Term.Chat message) => Navigation.TellAsync(Term.Chat.ConfirmDialogTitle, message);

    /// <summary>
    /// The icon presenter gets the property once; after that ShowPost only changes its value, and
    /// the icon follows.
    /// </summary>
    protected override void InitializeParts(T first) => AvatarIconPresenter.Initialize(avatarIcon, SceneShared);

    /// <summary>
    /// The body is passed apart from the post, as NotePost itself has no text.
    /// </summary>
    protected void ShowPost(NotePost post, string body)
    {
        (UserNameText.Text, DateText.Text, BodyText.Text, avatarIcon.Value) = (post.UserName, post.GetCreatedDateString(), body, post.AvatarIcon);
        // A post with only a stamp has an empty body, and its text element is hidden.
        BodyText.Show(body.Length > 0);
        // Held with the model's disposables, not the row's, because a reused row goes on to show
        // another post's stamp.
        StampImage.ShowStamp(post.StampId).AddTo(ModelDependentDisposables);
    }
}

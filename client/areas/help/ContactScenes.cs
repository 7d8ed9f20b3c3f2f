/*
 * Shows the player's contact id with a copy button, and leads in two popups from an article that
 * didn't help to a mail. The confirm popup opens the preopen popup and hands it the article's
 * subject; the second one collects the answers and passes them to Contact.JumpToMailer. Both share
 * a base that binds the execute and cancel buttons, so a derived popup supplies ExecuteAsync and
 * must still call the base when it overrides InitializeCore. Contact.HasAddress changes the
 * wording in both: without an address they speak of copying the text instead of writing a mail.
 */
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Shared.Scenes;

namespace Solvane.Quorin.Areas.Menu.Scenes;

public sealed class ContactIdSceneArgs() : SolvaneSceneArgsBase(SceneNames.ContactId);

/// <param name="chapterText">The subject of the article that didn't help.</param>
public sealed class HelpMailConfirmPopupSceneArgs(string chapterText) : PopupSceneArgsBase(SceneNames.HelpMailConfirmPopup)
{
    public string ChapterText => chapterText;
}

/// <inheritdoc cref="HelpMailConfirmPopupSceneArgs"/>
public sealed class HelpMailPreopenPopupSceneArgs(string chapterText) : PopupSceneArgsBase(SceneNames.HelpMailPreopenPopup)
{
    public string ChapterText => chapterText;
}

/// <summary>The id by which the support knows the player.</summary>
public sealed class ContactIdScene : MenuPageSceneBase
{
    [Stored]
    public TextElement ContactId { get; set; } = null!;

    [Stored]
    public Button CopyButton { get; set; } = null!;

    protected override void InitializeCore()
    {
        ContactId.Text = ApplicationContext.Current.User.UserInfo.ContactId;
        BindClick(CopyButton, () => MenuScreens.CopyAsync(ContactId.Text, Term.Other.CopiedContactIdTitle, Term.Other.CopiedContactIdBody));
    }
}

/// <summary>A step on the way to a mail. It forgets everything when it closes.</summary>
public abstract class HelpMailPopupSceneBase : SolvanePopupSceneBase
{
    [Stored]
    public Button ExecuteEmailButton { get; set; } = null!;

    [Stored]
    public Button CancelButton { get; set; } = null!;

    protected override void InitializeCore()
    {
        // The popup closes itself when ExecuteAsync yields a value. If that fails or ends without
        // one, the popup stays open.
        BindClick(ExecuteEmailButton, () => ExecuteAsync().SelectMany(_ => CancelDefault()));
        RegisterAsDefaultCancelButton(CancelButton);
    }

    protected override IObservable<Unit> CancelDefault() => NavigationService.Current.NavigateBackWithUnloadSelfAsync(Unit.Default);

    protected abstract IObservable<Unit> ExecuteAsync();
}

/// <summary>Tells what a mail will hold besides the player's words.</summary>
public sealed class HelpMailConfirmPopupScene : HelpMailPopupSceneBase
{
    [Stored]
    public TextElement Notice { get; set; } = null!;

    protected override void InitializeCore()
    {
        // With an address, Notice keeps the text it already has.
        if (!Contact.HasAddress)
        {
            Notice.Text = "這裡還沒有客服信箱。\n填好之後會幫你複製，\n貼給架設伺服器的人就行。";
        }

        base.InitializeCore();
    }

    protected override IObservable<Unit> ExecuteAsync() =>
        NavigationService.Current.ShowPopupAsync(new HelpMailPreopenPopupSceneArgs(((HelpMailConfirmPopupSceneArgs)RawArg!).ChapterText));
}

/// <summary>Asks about a problem and hands the answers to the player's mail program.</summary>
public sealed class HelpMailPreopenPopupScene : HelpMailPopupSceneBase
{
    [Stored]
    public InputField Problem { get; set; } = null!;

    [Stored]
    public InputField OccurrenceFlow { get; set; } = null!;

    [Stored]
    public OccurDatePresenter OccurTime { get; set; } = null!;

    [Stored]
    public SelectListPopupPresenter Frequency { get; set; } = null!;

    [Stored]
    public SelectListPopupPresenter CommEnvironment { get; set; } = null!;

    [Stored]
    public TextElement ButtonText { get; set; } = null!;

    protected override void InitializeCore()
    {
        ButtonText.Text = Contact.HasAddress ? "撰寫郵件" : "複製內容";
        Offer(Frequency, Term.Help.OccurFreqency, Term.Help.OccurAlways, Term.Help.OccurSometime, Term.Help.OccurRarely, Term.Help.OccurFirst);
        Offer(CommEnvironment, Term.Help.CommEnvironment, Term.Help.Comm4G, Term.Help.Comm3G, Term.Help.CommWifi, Term.Help.CommOther);
        OccurTime.Initialize(TimeProvider.System.GetLocalNow().LocalDateTime, SceneShared);
        base.InitializeCore();
    }

    /// <summary>
    /// The answers go by position and several are plain strings, so a swapped pair would still
    /// compile and mix them up.
    /// </summary>
    protected override IObservable<Unit> ExecuteAsync() => new Contact().JumpToMailer(
        ((HelpMailPreopenPopupSceneArgs)RawArg!).ChapterText, CommEnvironment.SelectedKey.Value, OccurTime.Text, Frequency.SelectedKey.Value, OccurrenceFlow.Text, Problem.Text);

    /// <summary>
    /// The first option is the one selected at the start, so Frequency begins with OccurAlways;
    /// with no options, options[0] would throw. Both halves of an entry are the same term, so
    /// SelectedKey holds the player's wording, and that is what goes into the mail.
    /// </summary>
    private void Offer(SelectListPopupPresenter field, Term.Help title, params Term.Help[] options) => field.Initialize(
        new() { Title = title.GetTerm(), SelectedKey = options[0].GetTerm(), SelectList = [.. options.Select(static option => (option.GetTerm(), option.GetTerm()))] }, SceneShared);
}

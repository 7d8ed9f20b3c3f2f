/*
 * Gives the town's popups two common shapes, a question and a report. A question's Fill calls Ask,
 * and its two buttons close the popup with Refusal or Consent as the answer. A report's Fill is
 * fixed: it plays the cue, then has Report fill the popup and shows the returned sentence.
 */
using Solvane.Quorin.Areas.MyTown.Presenters;
using Solvane.Quorin.Features.Audio;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.MyTown.Scenes;

/// <summary>Asks a question about somebody.</summary>
public abstract class TownsmanPopupSceneBase<TArgs> : ArgumentPopupSceneBase<TArgs>
    where TArgs : PopupSceneArgsBase
{
    [Stored]
    private TownsmanPresenter townsman = null!;

    [Stored]
    private TextElement message = null!;

    [Stored]
    private Button cancel = null!;

    [Stored]
    private Button ok = null!;

    /// <summary>
    /// Must fit the type that the caller names in PopupAsync, as must Consent; the compiler cannot
    /// check a boxed answer.
    /// </summary>
    protected abstract object? Refusal { get; }

    protected abstract object? Consent { get; }

    protected override void InitializeCore()
    {
        townsman.Initialize(Unit.Default, SceneShared);
        RegisterAsDefaultCancelButton(cancel, () => CloseAsync(Refusal));
        ok.SubscribeClick(SceneShared.CanUserInput, () => CloseAsync(Consent)).AddTo(LifetimeDisposables);
    }

    protected void Ask(UserResponse user, Term.Gather question)
    {
        townsman.ShowUser(user);
        message.Text = question.GetTermFormat(user.Name.ToPlainText());
    }
}

/// <summary>Tells what has happened, and waits for a nod.</summary>
public abstract class ReportPopupSceneBase<TArgs> : ArgumentPopupSceneBase<TArgs>
    where TArgs : PopupSceneArgsBase
{
    [Stored]
    private TextElement message = null!;

    [Stored]
    private Button ok = null!;

    /// <summary>Sounds when the popup opens, if it has a sound of its own.</summary>
    protected virtual string? Cue => "SE_0008";

    protected override void InitializeCore()
    {
        RegisterAsDefaultCancelButton(ok);
        // Takes inactive children too, which may be shown later. Other presenters with a Unit
        // argument are left to their owners.
        foreach (var part in GetComponentsInChildren<SolvanePresenterBase<Unit>>(true).Where(static part => part is GatherExpGrownUpPresenter or FindListPresenter))
        {
            part.Initialize(Unit.Default, SceneShared);
        }
    }

    /// <summary>
    /// Sealed, so that a derived report cannot lose the cue or the message; it supplies Report
    /// instead.
    /// </summary>
    protected sealed override void Fill(TArgs args)
    {
        if (Cue is { } cue)
        {
            SolvaneAudioPlayer.SE.Play(cue);
        }

        message.Text = Report(args);
    }

    /// <summary>Fills the popup, and gives the sentence that sums it up.</summary>
    protected abstract string Report(TArgs args);
}

/*
 * Asks for a last yes before a present is sent. InitializeCore ties the icon presenter and the
 * image to two properties, and Open fills these and the question from the PresentSendInfo in the
 * args. That same object then does the sending or leads back.
 */
using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.AvatarIcon;

namespace Solvane.Quorin.Areas.Chat.Scenes;

/// <summary>Shows a present beside its recipient, and sends it.</summary>
public sealed class PresentConfirmPopupScene : QuestionPopupSceneBase<Unit>
{
    private readonly ReactiveProperty<AvatarIconParameter?> recipient = new();
    /// <summary>
    /// Holds the source of a picture, not the picture itself. It starts with an empty one, so
    /// nothing is shown until Open sets the material's icon.
    /// </summary>
    private readonly ReactiveProperty<IObservable<Sprite?>> picture = new(Observable.Empty<Sprite?>());

    [Stored]
    public ImageElement MaterialIconImage { get; set; } = null!;

    [Stored]
    public AvatarIconPresenter AvatarIconPresenter { get; set; } = null!;

    [Stored]
    public TextElement BodyText { get; set; } = null!;

    private PresentSendInfo Model => ((PresentConfirmPopupSceneArgs)RawArg!).Model;

    protected override void Open()
    {
        (recipient.Value, picture.Value) = (Model.Recipient.Value.GetAvatarIconParameter(), Model.Material.IconWithFrame);
        BodyText.Text = Term.Chat.PresentConfirm.GetTermFormat(Model.RecipientName, Model.Material.Name, Model.Num.Value);
    }

    protected override void InitializeCore()
    {
        base.InitializeCore();
        AvatarIconPresenter.Initialize(recipient, SceneShared);
        // Switch follows only the latest source, so a slow load for an earlier material can't
        // replace the current icon.
        MaterialIconImage.ShowWhenLoaded(picture.Switch()).AddTo(LifetimeDisposables);
    }

    protected override IObservable<Unit> Confirm() => Model.SendAndPopupCompletion();

    protected override IObservable<Unit> Cancel() => Model.NavigateBack();
}

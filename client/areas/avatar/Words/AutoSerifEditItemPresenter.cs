using Solvane.Share.Logics;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Avatar.Presenters;

/// <summary>The line for one moment of a battle. It is sent as soon as it has been typed.</summary>
public sealed class AutoSerifEditItemPresenter : SolvanePresenterBase<AutoSerifType>
{
    private const int LowHpPercent = 20;

    private AutoSerifType type;

    [Stored]
    private TextElement labelText = null!;

    [Stored]
    private InputField serifInputField = null!;

    [Stored]
    private Button serifInputButton = null!;

    /// <summary>Looked up each time, because every record of the player brings new ones.</summary>
    private AutoSerifResponse Line => ApplicationContext.Current.User.UserInfo.AutoSerifs.First(line => line.AutoSerifType == type);

    public override void Initialize(AutoSerifType argument, SceneSharedParameters sceneShared)
    {
        type = argument;
        labelText.Text = type == AutoSerifType.HPRateSelf ? type.ToTermTextFormat(LowHpPercent) : type.ToTermText();
        (serifInputField.CharacterLimit, serifInputField.EscapeRestores) = (TextLimits.AvatarLine, true);
        serifInputField.OnEndEditAsObservable()
            .SelectMany(SaveAsync)
            .StartWith(Unit.Default)
            .Where(_ => !serifInputField.IsFocused)
            .Subscribe(_ => serifInputField.Text = Line.Text ?? "")
            .AddTo(LifetimeDisposables);
        serifInputButton.SubscribeTap(sceneShared.CanUserInput, serifInputField.Select).AddTo(LifetimeDisposables);
    }

    /// <summary>Yields also after a failure, of which the server's client has told the player.</summary>
    private IObservable<Unit> SaveAsync(string text) => text == Line.Text
        ? Observable.ReturnUnit()
        : new SolvaneClient().User.UpdateAutoSerifAsync(type, text).Do(reply => Line.Text = reply.Text).ToUnit().OrNothing().DefaultIfEmpty();
}

using System.Globalization;
using Solvane.Quorin.Areas.Gacha.GachaButton;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Gacha.Scenes;

public sealed class GachaConfirmPopupSceneArgs() : PopupSceneArgsBase(SceneNames.GachaConfirmPopup)
{
    public const int MostDraws = 10;

    public required string Title { get; init; }

    public required string Body { get; init; }

    /// <summary>Has places for the number of draws and for what they cost together.</summary>
    public required string Body2 { get; init; }

    /// <summary>The price of one draw.</summary>
    public int Cost { get; init; }

    /// <summary>What the player has to pay with.</summary>
    public int Amount { get; init; }

    public required string OKText { get; init; }

    public required string CancelText { get; init; }

    public int? LimitedCount { get; init; }
}

/// <summary>Asks how often a gacha with one result shall be drawn.</summary>
public sealed class GachaConfirmPopupScene : SolvanePopupSceneBase
{
    [Stored]
    public TextElement Title { get; set; } = null!;

    [Stored]
    public TextElement Body { get; set; } = null!;

    [Stored]
    public TextElement Body2 { get; set; } = null!;

    [Stored]
    public SelectListPopupPresenter DrawCount { get; set; } = null!;

    [Stored]
    public Button Ok { get; set; } = null!;

    [Stored]
    public Button Cancel { get; set; } = null!;

    [Stored]
    public TextElement OkText { get; set; } = null!;

    [Stored]
    public TextElement CancelText { get; set; } = null!;

    public override bool AutoUnload => true;

    private int Chosen => int.Parse(DrawCount.SelectedKey.Value!, CultureInfo.InvariantCulture);

    protected override void InitializeCore()
    {
        BindClick(Ok, () => Answer(Chosen));
        RegisterAsDefaultCancelButton(Cancel, static () => Answer(0));
    }

    protected override void Fill(Arrival arrival)
    {
        if (arrival != Arrival.Anew)
        {
            return;
        }

        var args = (GachaConfirmPopupSceneArgs)RawArg!;
        var most = Math.Min(args.Cost == 0 ? 1 : args.Amount / args.Cost, args.LimitedCount ?? GachaConfirmPopupSceneArgs.MostDraws);
        (Title.Text, Body.Text, OkText.Text, CancelText.Text) = (args.Title, args.Body, args.OKText, args.CancelText);
        DrawCount.Initialize(
            new()
            {
                Title = Term.Gacha.CountCaption.GetTerm(),
                SelectedKey = "1",
                SelectList = [.. Enumerable.Range(1, Math.Max(most, 1)).Select(static count => ($"{count}", $"{count}"))],
            },
            SceneShared);
        DrawCount.SelectedKey.Select(_ => string.Format(CultureInfo.InvariantCulture, args.Body2, Chosen, (long)args.Cost * Chosen))
            .SubscribeToText(Body2).AddTo(VisitDisposables);
    }

    private static IObservable<Unit> Answer(int count) =>
        NavigationService.Current.NavigateBackAsync(new GachaConfirmResult { Result = count > 0, DrawNum = count }).ToUnit();
}

/*
 * Shows the log lines the model pushes, one at a time, by sliding two panels. ShowNext brings
 * NextPanel in with the new text while CurrentPanel goes out, then hands the text to CurrentPanel
 * and hides NextPanel. The slide in progress sits in animationDisposable, so a new line or Clear
 * ends it. Clear returns to the greeting that Initialize read from CurrentText.
 */
using Solvane.Quorin.Areas.Cooking.Scripts;
using Solvane.Share.Responses.Cooking;

namespace Solvane.Quorin.Areas.Cooking.Presenters;

/// <summary>Tells in one line who has put something in. A new line pushes the old one away.</summary>
public sealed class CookingLogPresenter : SolvanePresenterBase<CookingModel>
{
    private const double Tick = 0.03;
    private const int SlideTicks = 10;

    private static readonly string[] categories = ["肉", "魚", "蔬菜", "乳製品", "穀物", "酒"];

    private readonly SerialDisposable animationDisposable = new();
    private CookingModel model = null!;
    private string greeting = "";

    [Stored]
    public TextElement CurrentText { get; set; } = null!;

    [Stored]
    public UIElement CurrentPanel { get; set; } = null!;

    [Stored]
    public TextElement NextText { get; set; } = null!;

    [Stored]
    public UIElement NextPanel { get; set; } = null!;

    [Stored]
    public Transform CurrentPlacePanel { get; set; } = null!;

    [Stored]
    public Transform OutPlacePanel { get; set; } = null!;

    [Stored]
    public Transform InPlacePanel { get; set; } = null!;

    public override void Initialize(CookingModel argument, SceneSharedParameters sceneShared)
    {
        (model, greeting) = (argument, CurrentText.Text);
        animationDisposable.AddTo(LifetimeDisposables);
        model.OnLeavePot.Subscribe(_ => Clear()).AddTo(LifetimeDisposables);
        // Assigning to the serial disposable drops the previous slide before its final step, so a
        // line overtaken in mid-slide never reaches CurrentText.
        model.OnPushLogMessage.Subscribe(line => animationDisposable.Disposable = ShowNext(CreateMessageText(line)).Subscribe()).AddTo(LifetimeDisposables);
    }

    /// <summary>Nothing has been told yet.</summary>
    private void Clear()
    {
        // Ends a running slide; otherwise its last step would write a log line over the greeting.
        animationDisposable.Disposable = null;
        CurrentText.Text = greeting;
        NextPanel.ShowInPlace(false);
        CurrentPanel.Transform.LocalPosition = CurrentPlacePanel.LocalPosition;
    }

    private IObservable<Unit> ShowNext(string text)
    {
        NextText.Text = text;
        NextPanel.ShowInPlace(true);
        NextPanel.Transform.LocalPosition = InPlacePanel.LocalPosition;
        return Observable.Interval(Tick).Take(SlideTicks)
            .Do(tick =>
            {
                // Ticks run from 0 to 9, so share stops at 0.9; the closing step puts CurrentPanel
                // exactly in place.
                var share = (float)tick / SlideTicks;
                NextPanel.Transform.LocalPosition = Vector3.Lerp(InPlacePanel.LocalPosition, CurrentPlacePanel.LocalPosition, share);
                CurrentPanel.Transform.LocalPosition = Vector3.Lerp(CurrentPlacePanel.LocalPosition, OutPlacePanel.LocalPosition, share);
            })
            .LastAsync()
            .Do(_ =>
            {
                NextPanel.ShowInPlace(false);
                CurrentText.Text = text;
                CurrentPanel.Transform.LocalPosition = CurrentPlacePanel.LocalPosition;
            })
            .ToUnit();
    }

    private string CreateMessageText(CookingLogResponse line)
    {
        var name = model.Members.Find(member => member.Uid == line.Uid)?.Name ?? "成員";
        var material = new CookingMaterial(line.CookingMaterialId, 1);
        // Category counts from 1, hence the minus one: 1 gives 肉, 6 gives 酒. A Num of 3 names the
        // material, its category and 3; a Num of 1 names the material alone.
        return line.Num > 1 ? $"{name}將{material.Name}、{categories[(int)material.Category - 1]}等{line.Num}個放入！" : $"{name}將{material.Name}放入1個！";
    }
}

using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Shop.Scenes;

/// <summary>The paper of a shop's popup.</summary>
public sealed class ShopWindow : ScriptComponent
{
    [Stored]
    public TextElement Title { get; set; } = null!;

    /// <summary>What the player fills in at the first step.</summary>
    [Stored]
    public UIElement Form { get; set; } = null!;

    /// <summary>Stands around the picture.</summary>
    [Stored]
    public UIElement Shine { get; set; } = null!;

    [Stored]
    public DynamicImage Picture { get; set; } = null!;

    /// <summary>What a question is about.</summary>
    [Stored]
    public SolvaneObjectIconPresenter Goods { get; set; } = null!;

    [Stored]
    public TextElement Message { get; set; } = null!;

    [Stored]
    public Button Ok { get; set; } = null!;

    [Stored]
    public TextElement OkText { get; set; } = null!;

    [Stored]
    public Button Cancel { get; set; } = null!;
}

/// <summary>A popup that leads through the steps of a deal. It is out of sight for a moment between them.</summary>
public abstract class ShopPopupSceneBase : SolvanePopupSceneBase
{
    private readonly ReactiveProperty<ISolvaneObject?> goods = new();
    private Step step = null!;

    [Stored]
    public ShopWindow Window { get; set; } = null!;

    public override bool AutoUnload => true;

    protected static UserModel User => ApplicationContext.Current.User;

    protected abstract Step First { get; }

    protected static IObservable<Unit> Close() => Answer(false);

    protected static IObservable<Unit> Answer(object? result) => NavigationService.Current.NavigateBackAsync(result).ToUnit();

    protected override void InitializeCore()
    {
        Window.Goods.Initialize(goods, SceneShared);
        BindClick(Window.Ok, () => step.Ok());
        BindClick(Window.Cancel, CancelDefault);
    }

    protected override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            Apply(First);
        }
    }

    protected override bool CanGlobalBackCore() => true;

    protected override IObservable<Unit> CancelDefault() => (step.Cancel ?? step.Ok)();

    /// <param name="next">The step to show.</param>
    /// <param name="meanwhile">Happens while the popup is out of sight.</param>
    protected IObservable<Unit> TurnTo(Step next, Func<IObservable<Unit>>? meanwhile = null) => SceneShared.TriggerBroker.Publish(PopupHide)
        .Do(_ => Apply(next))
        .SelectMany(_ => meanwhile?.Invoke() ?? Observable.ReturnUnit())
        .SelectMany(_ => SceneShared.TriggerBroker.Publish(PopupShow));

    private void Apply(Step next)
    {
        step = next;
        (Window.Title.Text, Window.Message.Text, Window.OkText.Text) = (step.Title, step.Message ?? "", step.OkText ?? Term.Shared.OK.GetTerm());
        Window.Message.Show(step.Message is not null);
        Window.Form.Show(step.Message is null);
        Window.Cancel.Show(step.Cancel is not null);
        goods.Value = step.Goods;
        Window.Shine.Show(step.Gain is not null);
        if (step.Gain is { } gain)
        {
            Window.Picture.Bind(gain);
        }
    }

    /// <summary>A step without a message shows the form; one that can't be cancelled has one button.</summary>
    /// <param name="Gain">The picture of what the player has got.</param>
    /// <param name="Goods">What is to be bought or sold.</param>
    protected sealed record Step(
        string Title, string? Message, Func<IObservable<Unit>> Ok, Func<IObservable<Unit>>? Cancel = null, string? OkText = null, IObservable<Sprite?>? Gain = null, ISolvaneObject? Goods = null);
}

namespace Solvane.Quorin.Areas.Menu.Scenes;

public sealed class UsePolicySceneArgs() : SolvaneSceneArgsBase(SceneNames.UsePolicy);

public sealed class TokushohoSceneArgs() : SolvaneSceneArgsBase(SceneNames.Tokushoho);

/// <summary>The terms of use.</summary>
public sealed class UsePolicyScene : MenuPageSceneBase
{
    private readonly UsePolicy policy = new();

    [Stored]
    public TextElement PolicyText { get; set; } = null!;

    protected override void InitializeCore()
    {
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => arrival == Arrival.Anew ? policy.LoadUsePolicyAsync() : Observable.ReturnUnit();

    protected override void Fill(Arrival arrival) => PolicyText.Text = policy.Text ?? "";
}

/// <summary>What the law asks to be told about sales.</summary>
public sealed class TokushohoScene : MenuPageSceneBase
{
    protected override void InitializeCore()
    {
    }
}

using Solvane.Quorin.Areas.Title.Scripts;

namespace Solvane.Quorin.Areas.Title.Scenes;

/// <summary>Shows the use policy.</summary>
public sealed class UsePolicyPopupScene : SolvanePopupSceneBase
{
    private readonly UsePolicyPopup model = new();

    [Stored]
    public TextElement UpdateDateText { get; set; } = null!;

    [Stored]
    public TextElement UsePolicyText { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    protected override bool RequireFetch => false;

    public override IObservable<Unit> PrepareAsync() => base.PrepareAsync().SelectMany(_ => model.ResetAsync());

    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options)
    {
        var adapted = base.AdaptAsync(stayVisible, options);
        return options.IsReturn ? adapted : adapted.SelectMany(_ => model.ResetAsync());
    }

    protected override void InitializeCore()
    {
        model.UpdateDateText.SubscribeToText(UpdateDateText).AddTo(LifetimeDisposables);
        model.UsePolicyText.SubscribeToText(UsePolicyText).AddTo(LifetimeDisposables);
        RegisterAsDefaultCancelButton(CloseButton);
    }
}

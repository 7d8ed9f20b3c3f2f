using Solvane.Quorin.Areas.Title.Scenes;
using Solvane.Quorin.Core.Enums;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Features.UI.Loadings;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;
using Talmet.Quorin.Extensions;
using Talmet.Quorin.Scene;

namespace Solvane.Quorin.Areas.Shared.Scenes;

/// <summary>The way to a part of the game that isn't there yet.</summary>
public sealed class UnbuiltAreaSceneArgs : SolvaneSceneArgsBase
{
    public UnbuiltAreaSceneArgs(string areaName)
        : base("UnbuiltArea")
    {
        AreaName = areaName;
        LoadingDisplay = LoadingDisplay.GetSceneChange();
    }

    /// <summary>Its name, as the player knows it.</summary>
    public string AreaName { get; }
}

/// <summary>Says that a part of the game isn't there yet.</summary>
public sealed class UnbuiltAreaScene : SolvaneSceneBase
{
    private readonly ReactiveProperty<string> areaName = new("");

    [Stored]
    public TextElement Title { get; set; } = null!;

    [Stored]
    public TextElement Message { get; set; } = null!;

    [Stored]
    public Button BackButton { get; set; } = null!;

    protected override bool RequireFetch => false;

    public override IObservable<Unit> OnBeforeShow(bool stayVisible, NavigationOptions options)
    {
        areaName.Value = (RawArg as UnbuiltAreaSceneArgs)?.AreaName ?? "";
        return base.OnBeforeShow(stayVisible, options);
    }

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => NavigationService.Current.NavigateBackAsync()
        .SelectMany(static hasReturned => hasReturned
            ? Observable.ReturnUnit()
            : NavigationService.Current.ForceNavigateAsync(new TitleWithMenuSceneArgs()));

    protected override void InitializeCore()
    {
        areaName.SubscribeToText(Title).AddTo(LifetimeDisposables);
        areaName.Select(static name => $"「{name}」還在準備中，\n燈籠師傅正在趕工。").SubscribeToText(Message).AddTo(LifetimeDisposables);
        BackButton.SubscribeClick(CanUserInput, () => GlobalBack(GlobalBackType.TitleBar)).AddTo(LifetimeDisposables);
    }
}

using System.Reactive.Linq;
using Assets.Scripts.Areas.Shared.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Share.Responses.Home;
using Talmet.Quorin.Components.UI;

namespace Gallery.Shows.Shared;

internal static class Banners
{
    /// <summary>Many banners that turn, a single one, and none.</summary>
    [Show("Shared/BannersPlace", 0.5f, 1.15f, 1.5f)]
    private static void Places()
    {
        var page = Widgets.AddPage();
        var pictures = Directory.GetFiles(Path.Combine(Resources.ContentRoot, "resources", "Banners"), "*.svg")
            .Where(static path => !path.EndsWith("Card.svg") && !path.EndsWith("Icon.svg")).Order().ToArray();
        foreach (var count in new[] { 4, 1, 0 })
        {
            var place = page.Add<BannersPlacePresenter>("BannersPlace");
            place.GetComponent<UIElement>()!.Width.Value = Length.FromAbsolute(560);
            place.AutoScrollIntervalTime = 1;
            var model = new BannersPlaceModel("");
            Observable.NextFrame().Subscribe(_ =>
            {
                place.Initialize(model, Widgets.SceneShared);
                model.Replace([.. pictures.Take(count).Select(static picture => new BannerResponse { ImageBytes = File.ReadAllBytes(picture) })]);
            });
        }
    }
}

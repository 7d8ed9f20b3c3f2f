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
        foreach (var count in new[] { 4, 1, 0 })
        {
            var place = page.Add<BannersPlacePresenter>("BannersPlace");
            place.GetComponent<UIElement>()!.Width.Value = Length.FromAbsolute(560);
            place.AutoScrollIntervalTime = 1;
            var model = new BannersPlaceModel("");
            Observable.NextFrame().Subscribe(_ =>
            {
                place.Initialize(model, Widgets.SceneShared);
                model.Replace([.. Enumerable.Range(0, count).Select(static number => new BannerResponse { ImageBytes = Draw(number) })]);
            });
        }
    }

    /// <summary>An evening sky of its own colour.</summary>
    private static byte[] Draw(int number)
    {
        var picture = new Texture(640, 180);
        for (var y = 0; y < picture.Height; y++)
        {
            for (var x = 0; x < picture.Width; x++)
            {
                picture.SetPixel(x, y, new((byte)(250 - y), (byte)(40 + (number * 50) + (x / 10)), (byte)(120 + (y / 2)), 255));
            }
        }

        return picture.EncodePng();
    }
}

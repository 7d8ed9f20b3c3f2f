using System.Reactive.Linq;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Shared.Scenes;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Gallery.Shows.Shared;

internal static class Choices
{
    private static readonly string[] Words = ["全部", "近戰", "遠距離與魔法", "燈會限定活動任務", Widgets.LongName];

    [Show("Shared/SelectList", 2.4f, 4.4f, 6.4f, 8.4f)]
    private static void SelectList()
    {
        var items = Words.Select(static word => (word, word)).ToArray();
        Widgets.Ask(
            new SelectListPopupSceneArgs { Title = "排序方式", ItemList = items, SelectedKey = Words[1], DisableList = [Words[2]] },
            new SelectListPopupSceneArgs { Title = "選擇稱號", Body = Widgets.LongText, ItemList = items, HorizontalNum = 1, IsIsolateFirst = true, IsButtonActiveColor = true, DenyCancel = true },
            new SelectListPopupSceneArgs { Title = "開戰時刻", ItemList = [.. Enumerable.Range(0, 48).Select(static half => ($"{half}", $"{half / 2}:{half % 2 * 30:00}"))], SelectedKey = "3", HorizontalNum = 3 },
            new SelectListPopupSceneArgs { Title = "沒有可以選的" });
    }

    [Show("Shared/Tabs", 0.3f, 0.9f)]
    private static void Tabs()
    {
        var page = Widgets.AddPage();
        for (var count = 1; count <= Words.Length; count++)
        {
            var bar = page.Add<TabGroupPresenter>("TabBar");
            foreach (var word in Words[..count])
            {
                ((UIElement)bar.GetComponent<UniformGrid>()!).Add<Button>("Tab").GetComponentInChildren<Text>()!.text = word;
            }

            bar.Initialize(count - 1, Widgets.SceneShared);
            page.Add<UIElement>("Panel").Height.Value = Length.FromAbsolute(90);
            Observable.Timer(0.5).Subscribe(_ => bar.TabElementPresenter[0].Button.OnClick.Invoke());
        }
    }
}

using System.Reactive;
using System.Reactive.Linq;
using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Areas.Shared.Presenters;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Gallery.Shows.Shared;

internal static class Numbers
{
    [Show("Shared/NumberInputs")]
    private static void Inputs()
    {
        var page = Widgets.AddPage();
        foreach (var (setting, number) in new (InputVariableDigitNumPresetnterArgs, int)[]
        {
            (new(0, 99, 1, "", "個"), 1),
            (new(0, 99999, 0, "每個", "金幣"), 10250),
            (new(2, 9999, 0, "", "公尺"), 9999),
        })
        {
            var input = page.Add<InputVariableDigitNumPresetnter>("NumberInput");
            input.Initialize(setting, Widgets.SceneShared);
            input.CurrentNum.Value = number;
        }
    }

    /// <summary>Numbers drawn with pictures, a gauge that fills over several levels, pages, and fields to choose from.</summary>
    [Show("Shared/Counts", 0.3f, 0.8f, 1.6f)]
    private static void Counts()
    {
        GameData.Load();
        var page = Widgets.AddPage();
        var style = new SceneObject("style").AddComponent<BattleImageNumber>();
        style.NumberSprites = [.. Enumerable.Range(0, 10).Select(static digit => Resources.Load<Sprite>($"Digits/Digits#critical-{digit}")!)];
        var number = new ReactiveProperty<long>(7);
        var digits = page.AddLine();
        digits.Height.Value = Length.FromAbsolute(90);
        var picture = digits.SceneObject.AddComponent<ImageNumberPresenter>();
        (picture.NumberArea, picture.NumberPrefab) = (digits, new SceneObject("digit", typeof(ImageElement)).GetComponent<ImageElement>()!);
        picture.Initialize(new(number, style), Widgets.SceneShared);

        var bar = page.Add<UIElement>("GaugeExp");
        var filler = bar.SceneObject.AddComponent<GaugeAnimationPresenter>();
        filler.Gauge = bar.GetComponentsInChildren<Gauge>()[^1];
        filler.Initialize(Unit.Default, Widgets.SceneShared);
        filler.AnimationArgs.Value = new() { LoopCount = 3, BeginPercentage = 20, EndPercentage = 65, AdditionalValue = 4, OnMaxGauge = () => Observable.ReturnUnit().Do(_ => number.Value = (number.Value * 1000) + 128) };

        foreach (var count in new[] { 1, 5, 12 })
        {
            var dots = page.Add<PagingCounterPresenter>("PageDots");
            dots.Initialize(new ReactiveProperty<int>(count), Widgets.SceneShared);
            Observable.Timer(0.5).Subscribe(_ => dots.CurrentPagingCounter.Value = count / 2);
        }

        (string, string)[] choices = [("a", "晚上八點"), ("b", Widgets.LongName)];
        foreach (var key in new[] { "", "a", "b" })
        {
            var field = page.Add<SelectListPopupPresenter>("SelectField");
            field.Initialize(new() { SelectList = choices, SelectedKey = key }, Widgets.SceneShared);
            field.Interactable.Value = key != "b";
        }
    }
}

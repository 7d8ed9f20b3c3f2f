using Solvane.Quorin.Areas.Shared.Presenters;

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
}

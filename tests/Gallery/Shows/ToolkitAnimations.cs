using Solvane.Quorin.Features.UI.Animations;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;
using static Gallery.Stage;

namespace Gallery.Shows;

/// <summary>How lists and parts of pages come and go.</summary>
internal static class ToolkitAnimations
{
    private static readonly string[] Rows = ["提燈巡夜", "茶山採集", "屋頂追逐戰", "修理天燈", "市場跑腿", "深夜食堂", "龍舟練習"];

    [Show("Toolkit/Animations/ListIn", 0.05f, 0.15f, 0.25f, 0.35f, 0.6f)]
    private static void ListIn()
    {
        var list = AddRows();
        CampAnimationHelper.GetAnimations("ItemCollectionSequencyIn")[0].Play(list).Subscribe();
    }

    [Show("Toolkit/Animations/Page", 0.05f, 0.12f, 0.2f, 0.35f, 0.55f, 0.65f, 0.9f)]
    private static void Page()
    {
        var list = AddRows();
        Play(list, "CampUITransitionNormal.Next");
        After(0.5f, () => Play(list, "CampUITransitionNormal.Current"));
    }

    private static void Play(UIElement target, string name)
    {
        foreach (var animation in CampAnimationHelper.GetAnimations(name))
        {
            animation.Play(target).Subscribe();
        }
    }

    private static StackPanel AddRows()
    {
        var list = AddPage();
        foreach (var title in Rows)
        {
            Add<Button>(list, "Row").GetComponentInChildren<Text>()!.text = title;
        }

        Loop.Step(0);
        return list;
    }
}

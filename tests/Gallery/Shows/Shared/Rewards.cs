using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;

namespace Gallery.Shows.Shared;

internal static class Rewards
{
    [Show("Shared/RewardRows")]
    private static void Rows()
    {
        var page = Widgets.AddPage();
        ISolvaneObject[] things = [.. Enumerable.Range(0, 6).Select(static number => new Thing(number == 1 ? Widgets.LongName : "燈油", (int)Math.Pow(9, number), "Icons/ExpPotion"))];
        RewardListItemPresenterArgs[] rows =
        [
            new("第 1 名", Resources.Load<Sprite>("Icons/MedalGold"), things[..1], false),
            new("連續登入五天", things[..3], true),
            new(Widgets.LongText, things, false),
            new(Resources.Load<Sprite>("Icons/MedalBronze")!, [], false),
        ];
        foreach (var row in rows)
        {
            page.Add<RewardListItemPresenter>("RewardRow").Initialize(row, Widgets.SceneShared);
        }
    }
}

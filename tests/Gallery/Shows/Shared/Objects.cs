using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Enums;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Gallery.Shows.Shared;

internal static class Objects
{
    private static readonly ObjectCategory[] BuiltInKinds =
    [
        ObjectCategory.Jewel, ObjectCategory.Gil, ObjectCategory.RareMedal, ObjectCategory.FriendPoint, ObjectCategory.GoisuPoint, ObjectCategory.JobPoint,
        ObjectCategory.StaminaBoostCount, ObjectCategory.SkillReserveCount, ObjectCategory.FriendSlot, ObjectCategory.Title,
    ];

    [Show("Shared/Badges")]
    private static void Badges()
    {
        var page = Widgets.AddPage();
        string[] names = ["Cq", "Hq", "Shq", "Avatar"];
        foreach (var height in new[] { 26, 52, 84 })
        {
            var line = page.AddLine();
            foreach (var name in names)
            {
                var badge = UIElement.Create<ImageElement>(line.SceneObject, null);
                (badge.Sprite, badge.Height.Value) = (Resources.Load<Sprite>($"Ui/Quality{name}"), Length.FromAbsolute(height));
            }
        }
    }

    [Show("Shared/ObjectIcons")]
    private static void Icons()
    {
        var page = Widgets.AddPage();
        var kinds = BuiltInKinds.Select(static (kind, index) =>
            SolvaneObjectBase.Create(new() { ObjectCategory = kind, Name = "旅人", Num = (int)Math.Pow(10, index % 6), IsNew = index % 3 == 0 }));
        foreach (var row in kinds.Append(new Thing("燈油", 0, "Skills/Potion")).Append(new Thing("燈油", 999, "Icons/ExpPotion")).Chunk(5))
        {
            var line = page.AddLine();
            foreach (var item in row)
            {
                line.Add<SolvaneObjectIconPresenter>("ObjectIcon").Initialize(new ReactiveProperty<ISolvaneObject?>(item), Widgets.SceneShared);
            }
        }

        ISolvaneObject[] things = [new Thing("燈油", 12, "Icons/ExpPotion", "山下油行每天現榨。"), new Thing(Widgets.LongName, 1280000, "Icons/Chest"), new Thing("昨天的宵夜", 0, "Icons/Food")];
        foreach (var thing in things)
        {
            page.Add<SolvaneObjectItemPresenter>("ObjectRow").Initialize(thing, Widgets.SceneShared);
        }
    }
}

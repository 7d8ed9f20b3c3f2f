using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Book.Presenters.AccessoryBook;
using Solvane.Quorin.Areas.Book.Scenes;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Data.Skill;
using Solvane.Server;
using Talmet.Extensions;

namespace Walkthrough;

/// <summary>The lists of accessories and materials, and the book.</summary>
internal sealed class AccessoryJourneys : WorkshopJourneys
{
    [Journey]
    public void Accessories_are_sorted_and_looked_at()
    {
        Open(new AccessoryListSceneArgs());
        See("AccessoryList");
        Tap("頭");
        Assert.All(All<AccessoryThumbnailPresenter>(), static tile => Assert.Equal(AccessoryCategory.Head, tile.Model.Master.AccessoryCategory));
        Tap("sort");
        See("AccessorySortSetting");
        Tap("locked");
        Tap("submit");
        See("AccessoryList");
        Read("沒有符合條件的飾品");
        Tap("sort");
        Reach("AccessorySortSetting");
        Tap("locked");
        Tap("submit");
        Reach("AccessoryList");

        var pieces = All<AccessoryThumbnailPresenter>().Select(static tile => tile.Model.Accessory.Value).ToArray();
        Tap(All<AccessoryThumbnailPresenter>()[0]);
        See("AccessoryDetail");
        Tap("left");
        Until(() => The<AccessoryDetailInfoPresenter>().Model.Value!.UserAccessoryId == pieces[^1].Key);
        foreach (var (button, popup) in new[] { ("luckBonus", "AccessoryDetailLuckBonus"), ("skillList", "AccessorySkillList"), ("marks", "AccessoryDetailIconDescription"), ("base", "SupportSkillDetailPopUp") })
        {
            Reach("AccessoryDetail");
            Wait(0.5f);
            Tap(button);
            See(popup);
            Escape();
        }

        Reach("AccessoryDetail");
        Escape();
        Reach("AccessoryList");
        Tap("luck/help");
        See("HelpPopup");
        Escape();
        Reach("AccessoryList");
        Open(new TotalLuckEquipAccessoryConfirmPopupSceneArgs(new(pieces[0])));
        See("TotalLuckEquipAccessoryConfirmPopup");
        Tap("ok");
        Reach("AccessoryList");
        Open(new TotalLuckRemoveAccessoryConfirmPopupSceneArgs(pieces[..2], 130, 110));
        See("TotalLuckRemoveAccessoryConfirmPopup");
    }

    [Journey]
    public void A_material_leads_to_its_sources_and_uses()
    {
        Give([.. Enumerable.Range(1001, 30).Select(static id => Material(id, id % 7 + 1))]);
        Open(new AccessoryMaterialListSceneArgs());
        See("AccessoryMaterialList");
        Tap("sort");
        See("AccessoryMaterialSortSetting");
        Escape();

        foreach (var (material, button, scene) in new[] { (1011, "recipes", "AccessoryMaterialUsesList"), (1025, "characters", "AccessoryMaterialUsesCharacterList"), (1011, "quests", "AccessoryMaterialQuestList") })
        {
            Reach("AccessoryMaterialList");
            Tap(All<AccessoryMaterialThumbnailPresenter>().First(tile => tile.Model.AccessoryMaterial.Key == material));
            See("AccessoryMaterialDetail");
            Tap(button);
            See(scene);
            Escape();
        }

        Reach("AccessoryMaterialList");
    }

    [Journey(Traveller.Beginner, At = "2026-03-18 20:00")]
    public void Where_no_open_quest_drops_a_material_the_calendar_helps()
    {
        const int DragonScale = 1028;
        Ask();
        Read("再往前走，就會找到。");
        Tap("ok");
        Reach("AccessoryMaterialDetail");
        Escape();
        Reach("HomeMain");

        OnServer(player =>
        {
            foreach (var quest in Server.Get<QuestBook>().Road(QuestDifficulty.Normal).TakeWhile(_ => !Server.Get<QuestBook>().IsThroughFirstArea(player)))
            {
                Server.Get<QuestClears>().Clear(player, quest.Key);
            }
        });
        Ask();
        Tap("ok");
        Reach("EventCalendar");
        Read("3/21(六)");

        void Ask()
        {
            Open(new AccessoryMaterialDetailSceneArgs(DragonScale));
            Reach("AccessoryMaterialDetail");
            Tap("quests");
            See("OkCancelPopUp");
        }
    }

    [Journey]
    public void The_book_of_accessories_rewards_what_was_crafted()
    {
        Open(new AccessoryBookSceneArgs());
        See("AccessoryBook");
        var book = The<AccessoryBookPresenter>().Book;
        var waiting = book.RemainingRewardNum.Value;
        var entry = All<AccessoryBookUnitPresenter>().First(static tile => tile.Model.RemainingRewardNum > 0);
        var own = entry.Model.RemainingRewardNum;
        Tap(entry);
        See("BookRewardDetail");
        Escape();
        See("AccessoryCommonInfoPopup");
        var shown = The<AccessoryCommonInfoPresenter>().Model.RecipeId;
        Tap("right");
        Until(() => The<AccessoryCommonInfoPresenter>().Model.RecipeId != shown);
        Wait(1);
        Tap(All<AccessoryCommonInfoRecipeMaterialPresenter>()[^1]);
        Reach("AccessoryMaterialDetail");
        Escape();
        Reach("AccessoryBook");
        Assert.Equal(waiting - own, book.RemainingRewardNum.Value);

        Tap("頭");
        Assert.InRange(book.RemainingRewardNum.Value, 1, waiting - own - 1);
        Tap("receive");
        See("OkCancelPopUp");
        Read($"{Math.Min(waiting - own, 10)}件確定要");
        Tap("ok");
        See("BookRewardReceiveMultiple");
        Escape();
        Reach("AccessoryBook");
        Tap("全部");
        Assert.Equal(Math.Max(waiting - own - 10, 0), book.RemainingRewardNum.Value);

        Tap("sort");
        See("AccessoryBookSortSetting");
        var listed = book.AccessoryBookUnits.Count;
        Assert.Equal($"{listed}", The<ListCountPresenter>().CurrentCountText.Text);
        Tap("已取得");
        var left = The<ListCountPresenter>().CurrentCountText.Text;
        Assert.NotEqual($"{listed}", left);
        Tap("未取得");
        Assert.Equal(left, The<ListCountPresenter>().CurrentCountText.Text);
        Tap("smithing");
        Assert.NotEqual(left, The<ListCountPresenter>().CurrentCountText.Text);
        foreach (var group in SupportSkillGroupNameMasterCache.BySupportSkillGroupId.Values)
        {
            Tap(group.Name);
        }

        Assert.Equal("0", The<ListCountPresenter>().CurrentCountText.Text);
        Escape();
        Reach("AccessoryBook");
        Assert.Equal(listed, book.AccessoryBookUnits.Count);

        Tap("sort");
        Reach("AccessoryBookSortSetting");
        Assert.Equal($"{listed}", The<ListCountPresenter>().CurrentCountText.Text);
        Tap("已取得");
        Tap("submit");
        See("AccessoryBook");
        Assert.Equal(left, $"{book.AccessoryBookUnits.Count}");
        Assert.NotEmpty(book.AccessoryBookUnits);
        Assert.DoesNotContain(book.AccessoryBookUnits, static unit => unit.HasAccessory);
        AssertStockIsTheServers();
    }
}

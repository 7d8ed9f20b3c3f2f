using Client.Tests.Data;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Data.Item;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.Terms;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Item;
using Solvane.Share.Responses.SolvaneObject;

namespace Client.Tests.Shared;

public sealed class ObjectTests : LoadedGame
{
    public ObjectTests() => TermCache.Instance.Load();

    public override void Dispose()
    {
        RegisterMaster();
        base.Dispose();
    }

    [Theory]
    [InlineData(ObjectCategory.Gil, 0, "500金幣")]
    [InlineData(ObjectCategory.Jewel, 0, "魔寶石×500")]
    [InlineData(ObjectCategory.CharacterGrowMaterial, 1, "小燈芯×500")]
    [InlineData(ObjectCategory.Character, 1010, "阿燁×500")]
    [InlineData(ObjectCategory.Title, 0, "稱號「守燈人」×500")]
    public void An_entry_of_the_server_gets_its_name(ObjectCategory category, int id, string text) =>
        Assert.Equal(text, Create(category, id, 500).NameWithNumText);

    [Theory]
    [InlineData(ObjectCategory.None)]
    [InlineData(ObjectCategory.RemakeBonusRelease)]
    [InlineData((ObjectCategory)910)]
    public void What_nobody_can_own_is_refused_by_name(ObjectCategory category) =>
        Assert.Contains($"ObjectCategory:{category} ObjectId:7", Assert.Throws<NotImplementedException>(() => Create(category, 7, 1)).Message);

    [Fact]
    public void A_set_fits_in_as_often_as_the_tightest_of_its_parts()
    {
        AccessoryMasterCache.Table.Register(new AccessoryMaster(new() { AccessoryId = 1, RecipeId = 1, Name = "燈籠耳環" }));
        AccessoryRecipeMasterCache.Table.Register(new AccessoryRecipeMaster(new() { RecipeId = 1 }));
        SetMasterCache.Table.Register(
            new SetMasterResponse { SetId = 1, Name = "一對", Items = [Entry(ObjectCategory.Accessory, 1, 1), Entry(ObjectCategory.Accessory, 1, 1), Entry(ObjectCategory.Gil, 0, 9)] },
            new SetMasterResponse { SetId = 2, Name = "零錢", Items = [Entry(ObjectCategory.Gil, 0, 9), Entry(ObjectCategory.Jewel, 0, 9)] });
        User.UserInfo.AccessoryMaxHasNum.Value = User.AccessoryList.All.Count + 3;

        Assert.Equal(1, ((SolvaneObjectBase)Create(ObjectCategory.ItemSet, 1, 1)).GetAddLimitNum());
        Assert.Null(((SolvaneObjectBase)Create(ObjectCategory.ItemSet, 2, 1)).GetAddLimitNum());
    }

    [Theory]
    [InlineData(null, 5, 5, 3)]
    [InlineData(10, 5, 5, 3)]
    [InlineData(3, 5, 3, 3)]
    [InlineData(10, -1, -1, 0)]
    public void An_item_can_be_used_until_the_earlier_of_two_dates(int? tableDays, int heldDays, int days, int held)
    {
        ItemMasterCache.Table.Register(new ItemMasterResponse { ItemId = 100, Name = "珍奶", UseToDate = tableDays is { } count ? Now.AddDays(count) : null });
        User.UserItems.RegisterCache([new() { ItemId = 100, Num = 3, UseToDate = new((long)(Now.AddDays(heldDays) - DateTime.UnixEpoch).TotalMilliseconds, true) }]);

        var item = ItemObject.GetByIdAndNum(100, 1);
        Assert.Equal((days, days >= 0, held), ((int)Math.Round((item.GetUseToDate()! - Now).Value.TotalDays), item.EnableOfDate, item.GetUserHasNum()));
    }

    [Theory]
    [InlineData(100, QuestBattleRewardBoxType.BronzeChest)]
    [InlineData(101, QuestBattleRewardBoxType.SilverChest)]
    [InlineData(200, QuestBattleRewardBoxType.SilverChest)]
    [InlineData(201, QuestBattleRewardBoxType.GoldChest)]
    public void Rare_drops_lie_in_better_boxes(int rank, QuestBattleRewardBoxType box)
    {
        AccessoryMaterialMasterCache.Table.Register(new Solvane.Share.Responses.Accessory.AccessoryMaterialMasterResponse { AccessoryMaterialId = 5, Rank = rank });
        Assert.Equal(box, TreasureBoxConverter.ConvertRewardBox(ObjectCategory.AccessoryMaterial, 5));
    }

    private static ISolvaneObject Create(ObjectCategory category, int id, int num) => SolvaneObjectBase.Create(Entry(category, id, num));

    private static SolvaneObjectResponse Entry(ObjectCategory category, int id, int num) =>
        new() { ObjectCategory = category, ObjectId = id, Num = num, Name = "守燈人", Description = "" };
}

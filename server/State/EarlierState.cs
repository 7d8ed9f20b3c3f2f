using System.Text.Json;
using Microsoft.Extensions.Logging;
using Solvane.Share.Responses.Avatar;

namespace Solvane.Server;

/// <summary>Takes over the one JSON file in which the first version kept its players. The file stays beside the new one.</summary>
internal sealed class EarlierState(GameServerOptions options, World world, Store store, Players players, Stacks stacks, ILogger<EarlierState> logger)
{
    private const string FileName = "state.json";

    /// <summary>The set-ups whose work these players have already.</summary>
    private static readonly string[] setUps = [nameof(StackSetUp), nameof(CharacterSetUp), nameof(AvatarSetUp), nameof(QuestStatuses), nameof(GiftBoxes)];
    private static readonly Dictionary<int, int> renumberedQuests = new() { [1000] = 101010101, [1001] = 101010102 };

    /// <summary>The file, and the copy that was kept beside it.</summary>
    public static string[] FilesIn(string folder) => [.. new[] { FileName, FileName + ".previous" }.Select(name => Path.Combine(folder, name)).Where(File.Exists)];

    public async Task TakeOverAsync()
    {
        var files = FilesIn(options.StateFolder);
        foreach (var file in files)
        {
            try
            {
                var state = await File.ReadAllBytesAsync(file);
                await world.TakeTurnAsync(() => TakeOver(state));
                break;
            }
            catch (Exception error) when (error is JsonException or KeyNotFoundException or InvalidOperationException)
            {
                logger.LogError("{File} can't be read: {Reason}", file, error.Message);
            }
        }

        foreach (var file in files)
        {
            File.Move(file, PrivateFile.FreeName($"{file}.kept"));
        }
    }

    private void TakeOver(byte[] state)
    {
        using var json = JsonDocument.Parse(state);
        foreach (var earlier in json.RootElement.GetProperty("Players").EnumerateArray())
        {
            // Those who are there were taken over by a start that ended before it had renamed the file.
            var account = earlier.Deserialize<Account>(StateJson.Options)!;
            if (store.Peek<Account>(account.Uid) is null)
            {
                store.Add(account);
                TakeOver(new EarlierPlayer(earlier), store.Add(earlier.Deserialize<Player>(StateJson.Options)!));
            }
        }
    }

    private void TakeOver(EarlierPlayer earlier, Player player)
    {
        Reward[] stock =
        [
            Reward.Gil(earlier.Read("Gil", 0)),
            Reward.Jewels(earlier.Read("Jewels", 0)),
            .. earlier.Read<Dictionary<int, int>>("GrowMaterials", []).Select(static stack => new Reward(ObjectCategory.CharacterGrowMaterial, stack.Key, stack.Value)),
            .. earlier.Read<Dictionary<int, int>>("Items", []).Select(static stack => Reward.Item(stack.Key, stack.Value)),
        ];
        Array.ForEach(stock, stack => stacks.Give(player, stack, new()));

        player.Characters.AddRange(earlier.Read<OwnedCharacter[]>("Characters", []));
        player.Jobs.AddRange(earlier.Read<int[]>("Jobs", []));
        player.Decks.AddRange(earlier.Read<Deck[]>("Decks", []));
        player.Section<DeckBox>().DeckIds = earlier.Read<Dictionary<RoleType, int>>("DeckIds", []);
        player.Looks.Sex = earlier.Read("AvatarSex", CharacterSex.Female);
        player.Looks.BySex = earlier.Read<Dictionary<CharacterSex, AvatarInfoResponse>>("Avatars", []);
        player.Quests.AddRange(earlier.Read<QuestProgress[]>("Quests", []).Select(static quest => new QuestProgress
        {
            QuestId = renumberedQuests.GetValueOrDefault(quest.QuestId, quest.QuestId),
            Difficulty = quest.Difficulty,
            State = quest.State,
        }));
        player.GiftBox.Gifts = earlier.Read<List<Gift>>("Gifts", []);
        player.GiftBox.LastId = earlier.Read("LastGiftId", 0L);
        player.Readings.News = earlier.Read<List<int>>("ReadNews", []);
        player.Readings.RewardedNews = earlier.Read<List<int>>("RewardedNews", []);
        player.Readings.Letters = earlier.Read<List<string>>("ReadLetters", []);
        player.Sections.Set(earlier.Read("Logins", new LoginRecord()));

        player.SetUps.UnionWith(setUps);
        players.Equip(player);
        players.Prepare(player, PreparedPlayer.PastTutorial);
    }

    private readonly record struct EarlierPlayer(JsonElement Json)
    {
        public T Read<T>(string member, T missing) => Json.TryGetProperty(member, out var value) ? value.Deserialize<T>(StateJson.Options) ?? missing : missing;
    }
}

using Solvane.Server.Tables;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Avatar;

namespace Solvane.Server;

/// <summary>Equips players who have just registered, as the tables say.</summary>
internal sealed class NewPlayers(GameTables tables, Possessions possessions, TimeProvider time)
{
    public Player Create(uint uid, string proposal, string token, string secret)
    {
        var now = time.GetUtcNow();
        var start = tables.Server.NewPlayer;
        var decks = tables.Server.NewPlayerDeck;
        var player = new Player
        {
            Uid = uid,
            Proposal = proposal,
            Token = token,
            Secret = secret,
            Registered = now,
            LastLogin = now,
            Name = start.Name,
            Message = start.Message,
            Ap = new(tables.Master.UserLevelMasterResponse[0].MaxAP, now),
            Gil = start.Gil,
            Jewels = start.Jewels,
            Role = start.Role,
            DeckIds = decks.GroupBy(deck => deck.Role).ToDictionary(role => role.Key, role => role.First().Id),
            Decks = [.. decks.Select(DeckOf)],
            Characters = [.. start.CharacterIds.Select(id => new OwnedCharacter { CharacterId = id, Since = now })],
            Jobs = [.. start.JobIds],
            Quests = [.. tables.Server.NewPlayerQuest.Select(QuestOf)],
            AvatarSex = start.AvatarSex,
            Avatars = new[] { CharacterSex.Male, CharacterSex.Female }.ToDictionary(sex => sex, AvatarOf),
        };
        foreach (var gift in tables.Server.NewPlayerGift)
        {
            possessions.Send(player, gift.Message, Possessions.ToReward(gift.Object));
        }

        return player;
    }

    private static Deck DeckOf(NewPlayerDeckRow row) => new()
    {
        Role = row.Role,
        Id = row.Id,
        JobId = row.JobId,
        Name = row.Name,
        Members = [.. row.Members.Select(group => group == 0 ? (int?)null : group)],
    };

    private static QuestProgress QuestOf(NewPlayerQuestRow row) => new() { QuestId = row.QuestId, Difficulty = row.Difficulty, State = row.State };

    /// <summary>The default look of each part.</summary>
    private AvatarInfoResponse AvatarOf(CharacterSex sex)
    {
        return new()
        {
            AvatarSex = sex,
            AvatarFaceId = Part(AvatarPartCategory.Face),
            AvatarHairId = Part(AvatarPartCategory.Hair),
            AvatarEyeColorId = Color(AvatarPartCategory.Eye),
            AvatarHairColorId = Color(AvatarPartCategory.Hair),
            VoiceId = tables.Master.VoiceMasterResponses.First(voice => voice.Sex == sex).VoiceId,
            AvatarJobInfos = [.. tables.Master.JobMasterResponses.Select(job => new AvatarJobInfoResponse
            {
                JobId = job.JobId,
                ClothId = Wear(AvatarPartCategory.Cloth, job.JobId),
                WeaponId = Wear(AvatarPartCategory.Weapon, job.JobId),
            })],
        };

        int Part(AvatarPartCategory category) =>
            tables.Master.AvatarTextureAssetResponses.First(part => part.PartCategory == category && part.Sex == sex && part.IsCategoryDefault).PartId;

        int Color(AvatarPartCategory category) =>
            tables.Master.AvatarColorMasterResponses.First(color => color.PartCategory == category && color.AcquireType == AvatarPartAcquireType.Default).ColorId;

        int Wear(AvatarPartCategory category, int jobId) => tables.Master.AvatarPartMasterResponses.First(part =>
            part.PartCategory == category
            && (part.Sex == sex || part.Sex == CharacterSex.Unknown)
            && part.ConfigurableJobIds.Any(job => job.JobId == jobId)).PartId;
    }
}

using Solvane.Share.Responses.Tutorial;

namespace Solvane.Server;

internal sealed class Tutorial(Session session, TutorialRecords records, Dressing dressing, PlayerRecords users) : IAnswers<ITutorial>
{
    public UserTutorialResponse GetUserTutorialDataAsync() => records.Of(session.Player);

    public UserTutorialResponse UpdateMainTutorialStatusAndUserSettingsAsync(
        string name, RoleType roleType, CharacterSex sex, int faceId, int eyeColor, int hairId, int hairColor, int voiceId)
    {
        var player = session.Player;
        Refusal.Unless(player.DeckIds.ContainsKey(roleType));
        Dressing.Rename(player, name);
        dressing.Dress(player, new(sex) { AvatarFaceId = faceId, AvatarEyeColorId = eyeColor, AvatarHairId = hairId, AvatarHairColorId = hairColor, VoiceId = voiceId });
        (player.Role, player.Looks.Sex) = (roleType, sex);

        var record = records.Of(player);
        record.UserResponse = users.User(player);
        return record;
    }
}

namespace Solvane.Quorin.Core;

/// <summary>The numbers in the titles of critical errors. They tell the support where the game gave up.</summary>
public enum UnknownErrorCode
{
    AssetBundleResetCore = 1,
    AssetBundleLoadAsync = 2,
    GrpcUnknown = 3,
    GrpcAuthenticationFailed = 4,
    TutorialBattleMovieEnter = 5,
    TutorialBattleMovieExecuteDownloadAsync = 6,
    NavigationService = 7,
    DialogQuestBattleStarterBase = 8,
    GuildBattleInitialError = 9,
    ColosseumPlayerBattleFieldEnableTransition = 10,
    ColosseumEnemyBattleFieldEnableTransition = 11,
    QuestBattleFieldEnableTransition = 12,
    BattleField = 13,
    LobbyDisconnected = 14,
    TrainingBattleFieldEnableTransition = 15,
    InitialMinimalAssetsDownload = 16,
    RagnarokBattleInitialError = 17,
}

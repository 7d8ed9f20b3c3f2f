using Walkthrough;

// Plays journeys and saves a picture of every screen: Walkthrough FOLDER [part of a name …]
// Ends with 1 if one fails.
switch (args)
{
    case [Itinerary.Stage, var folder, .. var names]:
        return Itinerary.PlayStage(folder, names) ? 0 : 1;
    case [SecondGame.Argument, var part, var folder]:
        return SecondGame.Play(part, folder) ? 0 : 1;
    case [var folder, .. var words] when !folder.StartsWith('-'):
        return await new Itinerary(Path.GetFullPath(folder), words).PlayAsync() ? 0 : 1;
    default:
        Console.Error.WriteLine("Name the folder that the pictures go to, and parts of names to play only some journeys.");
        return 2;
}

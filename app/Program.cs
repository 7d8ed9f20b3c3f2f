Console.WriteLine("Nothing to play yet.");

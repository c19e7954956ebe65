Console.WriteLine("云帆岛纪");

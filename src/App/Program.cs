Console.WriteLine("Sarvik");

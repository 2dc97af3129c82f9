// Writes the icon that a program for Windows carries: a picture for each size in which the desktop shows it.
using Marivos.Workshop;

const int HeadLength = 6;
const int EntryLength = 16;
const ushort Icon = 1;
const ushort BitsOfAPixel = 32;
int[] sizes = [16, 24, 32, 48, 64, 128, 256];

byte[][] pictures = Array.ConvertAll(sizes, size => GameIcon.Paint(size).ToPng());
using var file = new BinaryWriter(File.Create(args[0]));
file.Write((ushort)0);
file.Write(Icon);
file.Write((ushort)sizes.Length);
int place = HeadLength + EntryLength * sizes.Length;
foreach ((int size, byte[] picture) in sizes.Zip(pictures))
{
    file.Write((byte)size); // the largest is written as 0
    file.Write((byte)size);
    file.Write((ushort)0);
    file.Write((ushort)1);
    file.Write(BitsOfAPixel);
    file.Write(picture.Length);
    file.Write(place);
    place += picture.Length;
}
Array.ForEach(pictures, file.Write);
